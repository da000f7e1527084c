import { app } from '@/engine';
import type { Renderer } from '@/engine/render/Renderer';
import { allStages, chooseStages, findStage } from '@/play/findStage';
import { type Game, newGame } from '@/play/newGame';
import { playFileOf } from '@/play/playFiles';
import { playStage } from '@/play/playStage';
import { forgetViews } from '@/play/readOnly';
import { whyFailed } from '@/play/tryPlay';
import { drawWhole } from './drawWhole';

/** Frames from one that is drawn to the next: without a graphics card each is dear. */
const DRAWN_EVERY = 120;

export interface Report {
  faults: string[];
  /** Milliseconds of a middling frame, up to where the graphics card takes over. */
  frameCost: number;
  /** On the graphics card after the stage. */
  pictures: number;
}

const renderer = app.renderer as Renderer;
/** One game for all stages, since a new one would sweep away what they leave behind. */
let game: Game | undefined;

/** Of the stages that are wished for, or of all that don't repeat another. */
export function stageNames(wished: readonly string[]): string[] {
  const all = allStages();
  const stages = wished.length ? chooseStages(wished, all) : all.filter((stage) => !stage.isRepeat);
  return stages.map(({ name }) => name);
}

/** Wins one more stage in a long sitting, for `npm run soak`. For a page whose frames don't follow by themselves. */
export async function playOn(name: string): Promise<Report> {
  app.renderer = null;
  game ??= await newGame();
  const { host, nextFrame } = game;
  const costs: number[] = [];
  const timedFrame = async () => {
    const began = performance.now();
    const loading = nextFrame();
    renderer.prepare();
    costs.push(performance.now() - began);
    await loading;
    if (costs.length % DRAWN_EVERY === 0) await drawWhole(renderer);
  };

  const stage = findStage(name);
  const { win, terms } = await playFileOf(stage);
  const why = whyFailed(await playStage(stage, win, timedFrame, { terms }), 'won');
  forgetViews();
  return {
    faults: [why, ...host.complaints.splice(0)].filter(Boolean),
    frameCost: costs.sort((a, b) => a - b)[costs.length >> 1],
    pictures: renderer.store.size,
  };
}

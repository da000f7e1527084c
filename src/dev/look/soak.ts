import { app } from '@/engine';
import type { Renderer } from '@/engine/render/Renderer';
import { loadView } from '@/framework';
import { allStages, findStage } from '../play/findStage';
import { type Game, newGame } from '../play/newGame';
import { playFileOf } from '../play/playFiles';
import { playStage } from '../play/playStage';
import { whyFailed } from '../play/tryPlay';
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
let game: Promise<Game> | undefined;

function theGame(): Promise<Game> {
  app.renderer = null;
  return (game ??= newGame());
}

export const stageNames = () =>
  allStages()
    .filter(({ isRepeat }) => !isRepeat)
    .map(({ name }) => name);

/** Code stays once it has come. With all of it there beforehand, memory that grows is a leak. */
export async function loadAllCode(names: string[]): Promise<void> {
  await theGame();
  for (const stage of names.map(findStage)) {
    await Promise.all([playFileOf(stage), loadView(stage.level || stage.scene)]);
  }
}

/** Wins one more stage in a long sitting, for `npm run soak`. For a page whose frames don't follow by themselves. */
export async function playOn(name: string): Promise<Report> {
  const { host, nextFrame } = await theGame();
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
  return {
    faults: [why, ...host.complaints.splice(0)].filter(Boolean),
    frameCost: costs.sort((a, b) => a - b)[costs.length >> 1],
    pictures: renderer.store.size,
  };
}

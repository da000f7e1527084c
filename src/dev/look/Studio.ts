import { app } from '@/engine';
import type { Renderer } from '@/engine/render/Renderer';
import { findStage, type Stage } from '@/play/findStage';
import { type Game, newGame } from '@/play/newGame';
import { openByName } from '@/play/openByName';
import type { PlayFile } from '@/play/play';
import { playFileOf, waysTo } from '@/play/playFiles';
import { playStage } from '@/play/playStage';
import { endsOf, whyFailed } from '@/play/tryPlay';
import { drawWhole } from './drawWhole';

export interface Photo {
  /** Fit for a file's name. */
  title: string;
  /** The move that is being made. */
  note: string;
  picture: HTMLCanvasElement;
}

/** Seconds from the win to the picture of its dialog. */
const AFTER_WIN = 2.5;
/** Seconds: the last moment is the frame before the end, which no dialog covers yet. */
const LAST_FRAME = 1.5 / 60;

/**
 * Runs the game on a clock of its own, as the checks do, and draws only the frames that are looked at: without a
 * graphics card each one is dear. For a page whose frames don't follow by themselves.
 */
export class Studio {
  photos: Photo[] = [];
  faults: string[] = [];
  private readonly _renderer = app.renderer as Renderer;
  private readonly _canvas = document.querySelector('canvas')!;

  constructor(private readonly _seed: number) {
    app.renderer = null;
  }

  /** One picture of a view or a stage, so many seconds after it has opened. */
  async opening(name: string, context: object, seconds: number): Promise<void> {
    const game = await this._newGame();
    await openByName(name, context);
    await game.pass(seconds);
    await this._shoot('opening');
    this.faults.push(...game.host.complaints);
  }

  /** Pictures of a stage's opening, and of so many moments of its win; the whole also has its end and its other ways. */
  async playthrough(name: string, moments: number, isWhole: boolean): Promise<void> {
    const stage = findStage(name);
    const file = await playFileOf(stage);
    const game = await this._film(stage, file, 'win', moments);
    if (!isWhole) return;
    await game.pass(AFTER_WIN);
    // The card films the stage anew when the pictures that only it shows have come.
    await drawWhole(this._renderer);
    await game.pass(0.1);
    await this._shoot('end');
    for (const way of (['win', 'lose', 'strand'] as const).flatMap((aim) => waysTo(aim, file))) {
      if (way !== 'win') await this._film(stage, file, way, 2);
    }
  }

  /** A rehearsal tells how long the way takes, so that the pictures are spread over it and the last shows its end. */
  private async _film(
    stage: Stage,
    file: PlayFile,
    way: Exclude<keyof PlayFile, 'terms'>,
    moments: number,
  ): Promise<Game> {
    const who = { seed: this._seed, terms: file.terms };
    const { seconds } = await playStage(stage, file[way], (await this._newGame()).nextFrame, who);
    const shots = Array.from({ length: moments }, (_, i) => ({
      title: `${way}${i + 1}`,
      time: (seconds * (i + 1)) / moments - LAST_FRAME,
    }));
    if (way === 'win') shots.unshift({ title: 'opening', time: 0 });

    const game = await this._newGame();
    let [began, move] = [Infinity, ''];
    const nextFrame = async () => {
      while (shots[0]?.time <= app.time - began) await this._shoot(shots.shift()!.title, move);
      await game.nextFrame();
    };
    const outcome = await playStage(stage, file[way], nextFrame, {
      ...who,
      onBegin: () => (began = app.time),
      onMove: (words) => (move = words),
    });
    const why = whyFailed(outcome, ...endsOf(way));
    this.faults.push(...(why ? [`${way}: ${why}`] : []), ...game.host.complaints);
    return game;
  }

  private _newGame(): Promise<Game> {
    const shape = { width: innerWidth, height: innerHeight };
    return newGame({ seed: this._seed, shape });
  }

  private async _shoot(title: string, note = ''): Promise<void> {
    await drawWhole(this._renderer);
    const { width, height } = this._canvas;
    const picture = Object.assign(document.createElement('canvas'), { width, height });
    picture.getContext('2d', { willReadFrequently: true })!.drawImage(this._canvas, 0, 0);
    this.photos.push({ title, note, picture });
  }
}

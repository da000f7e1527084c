import { findStage } from './findStage';
import { playFileOf } from './playFiles';
import { type Outcome, playStage } from './playStage';

const nextFrame = () => new Promise<void>((resolve) => requestAnimationFrame(() => resolve()));

/** Plays a stage's playthrough on the screen, at the speed of life. */
export async function play(name: string): Promise<Outcome> {
  const stage = findStage(name);
  const { win, terms } = await playFileOf(stage);
  return playStage(stage, win, nextFrame, { terms });
}

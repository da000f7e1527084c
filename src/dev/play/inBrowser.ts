import type { Outcome, Play } from './play';
import { playLevel } from './play';

const files = import.meta.glob<{ win: Play }>('/src/{levels,stages}/**/*.play.ts');

const nextFrame = () => new Promise<void>((resolve) => requestAnimationFrame(() => resolve()));

/** Plays a level's playthrough on the screen, at the speed of life. */
export async function play(level: string): Promise<Outcome> {
  const path = Object.keys(files).find((file) => file.endsWith(`/${level}.play.ts`));
  if (!path) throw new Error(`There is no playthrough of ${level}.`);
  return playLevel(level, (await files[path]()).win, nextFrame);
}

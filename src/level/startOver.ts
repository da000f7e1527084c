import { app } from '@/engine';

/** Event of the app: somebody in the level has said that only a new attempt helps. */
export const START_OVER = 'start-over';

/** Whoever says this means the restart button. */
const WORDS = /重来吧|只[好能]重来/;

export function hearStartOver(line: string): void {
  if (WORDS.test(line)) app.events.emit(START_OVER);
}

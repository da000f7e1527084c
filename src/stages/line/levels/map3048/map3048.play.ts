import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** Ink over ink weighs as much as beside it. */
export const winWithALineGoneOverAgain: Play = (player) =>
  drawLine(player, [-140, -20], [140, -70], [-140, -20], [140, -70], [-140, -20], [140, -70]);

/** The ballast holds her. */
export const strandOnAPlainBridge: Play = (player) => drawLine(player, [-140, -20], [140, -70]);

/** It only covers them. */
export const loseUnderABigV: Play = (player) => drawLine(player, [-330, 0], [0, -50], [330, 0]);

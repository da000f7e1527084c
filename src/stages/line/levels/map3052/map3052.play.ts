/*
 * Plays two losing strokes, each with one half of the house.
 */
import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseWithoutAFloor: Play = (player) =>
  drawLine(player, [-140, -106], [-70, 64], [70, 64], [140, -106]);

/**
 * It spans both reefs but leaves him open above.
 */
export const loseWithoutARoof: Play = (player) => drawLine(player, [-160, -102], [160, -102]);

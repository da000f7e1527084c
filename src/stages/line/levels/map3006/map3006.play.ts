/*
 * Plays that draw losing strokes through fixed points, next to the shared lose and win passed on
 * from line.play.
 */
import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseBelowARoofWithoutARim: Play = (player) => drawLine(player, [-400, 50], [170, -30]);

/** It is no plough for the boxes. */
export const loseBehindAPole: Play = (player) =>
  drawLine(player, [-217, -192], [-212, -62], [-207, 48]);

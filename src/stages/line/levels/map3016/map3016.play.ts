import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** It only leads to the next spring. */
export const loseByARamp: Play = (player) => drawLine(player, [-332, -192], [18, -42]);

/** The spring throws off what lies on it, and him. */
export const loseWithALidOnTheSpring: Play = (player) =>
  drawLine(player, [-282, -192], [-152, -142], [-2, -52], [28, -12], [88, -12], [148, -57]);

import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** The ramp weighs the door down, and he gets to it over its roof. */
export const winOverTheRoof: Play = (player) =>
  drawLine(player, [-331, -185], [171, -14], [231, -29]);

export const loseTheLineToo: Play = (player) => drawLine(player, [80, -30], [380, -30]);

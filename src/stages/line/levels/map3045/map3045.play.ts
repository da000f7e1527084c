import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { win } from '@/stages/line/line.play';

export const lose: Play = (player) => drawLine(player, [0, 150]);

/** The bridge doesn't bow to so little. */
export const loseWithASingleLine: Play = (player) => drawLine(player, [-400, 20], [140, 70]);

export const loseOverTheBridge: Play = (player) =>
  drawLine(player, [-376, 4], [-376, 88], [130, 40]);

/** He doesn't roll over the raised bridge, however far the line reaches. */
export const loseWithASwipe: Play = (player) => drawLine(player, [-480, 124], [480, -28]);

import type { Play } from '@/play/play';
import type { Point } from '@/stages/line/kit';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseBehindAWallThatFalls: Play = (player) =>
  drawLine(player, [-140, -180], [-100, 20]);

/** Well away from the mower, it stands in the mouth of the cave. */
export const winBehindAWallWithAFoot: Play = (player) =>
  drawLine(player, [-210, -185], [-130, -185], [-130, 30]);

const LID: Point[] = [
  [302, -176],
  [302, -55],
  [425, -55],
  [425, -176],
];

/** Nobody gets through a closed line. */
export const winWithTheBeesShutIn: Play = (player) => drawLine(player, ...LID, [304, -176]);

/** One without a floor they lift. */
export const loseWithALid: Play = (player) => drawLine(player, ...LID);

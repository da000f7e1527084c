import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseBehindAWallThatFalls: Play = (player) =>
  drawLine(player, [-140, -180], [-100, 20]);

/** Well away from the mower, it stands in the mouth of the cave. */
export const winBehindAWallWithAFoot: Play = (player) =>
  drawLine(player, [-210, -185], [-130, -185], [-130, 30]);

/** Nobody gets through a closed line, nor can they lift one of this length off their hive. */
export const winWithTheBeesShutIn: Play = (player) =>
  drawLine(player, [290, -176], [290, 30], [470, 30], [470, -176], [292, -176]);

/** A small one without a floor they lift. */
export const loseWithALid: Play = (player) =>
  drawLine(player, [302, -176], [302, -55], [425, -55], [425, -176]);

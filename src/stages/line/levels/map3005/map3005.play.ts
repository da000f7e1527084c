import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseOnAPlainRamp: Play = (player) => drawLine(player, [-190, -206], [370, -134]);

/** The hill is a little higher than the yard, but not enough to send him back. */
export const loseOnALevelBridge: Play = (player) => drawLine(player, [-35, -170], [420, -170]);

export const winByAWallAtItsEnd: Play = (player) =>
  drawLine(player, [-190, -206], [370, -134], [370, 20]);

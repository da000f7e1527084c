import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseOnAPlainRamp: Play = (player) => drawLine(player, [-190, -206], [370, -134]);

export const winByAWallAtItsEnd: Play = (player) =>
  drawLine(player, [-190, -206], [370, -134], [370, 20]);

import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseUnderHisOwnWall: Play = (player) => drawLine(player, [280, -112], [286, 120]);

export const loseUnderHisOwnRoof: Play = (player) =>
  drawLine(player, [290, -112], [290, 0], [430, 0], [430, -112]);

export const winByACap: Play = (player) =>
  drawLine(player, [-120, 180], [0, 180], [0, 110], [-80, 60]);

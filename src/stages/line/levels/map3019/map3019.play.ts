import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseWithCoverOnOneSide: Play = (player) =>
  drawLine(player, [-150, 150], [-150, -106], [-230, -106]);

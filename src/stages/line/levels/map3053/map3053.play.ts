import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseOnLegsOfOneLength: Play = (player) =>
  drawLine(player, [100, -100], [120, 10], [260, 10], [280, -100]);

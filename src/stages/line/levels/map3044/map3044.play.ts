import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseAtATable: Play = (player) =>
  drawLine(player, [60, -196], [60, -70], [240, -70], [240, -196]);

import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseUnderAShortCap: Play = (player) =>
  drawLine(player, [-90, -30], [-60, 62], [60, 62], [90, -30]);

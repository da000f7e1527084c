import type { Play } from '@/dev/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseUnderAShortCap: Play = (player) =>
  drawLine(player, [-90, -30], [-60, 62], [60, 62], [90, -30]);

import type { Play } from '@/dev/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseWithOneEndOpen: Play = (player) =>
  drawLine(player, [-166, -176], [-166, -20], [100, -20]);

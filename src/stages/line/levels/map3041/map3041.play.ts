import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseWithoutACounterweight: Play = (player) =>
  drawLine(player, [-330, -10], [150, -126]);

import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseWithADoorOfHisOwn: Play = (player) =>
  drawLine(player, [300, 14], [300, 120], [370, 120], [370, 14]);

import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseUnderTheBridge: Play = (player) =>
  drawLine(player, [-400, 50], [-330, 40], [170, -170]);

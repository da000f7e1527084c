import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { win } from '@/stages/line/line.play';

export const lose: Play = (player) => drawLine(player, [0, 150]);

export const loseUnderTheBridge: Play = (player) =>
  drawLine(player, [-400, 50], [-330, 40], [170, -170]);

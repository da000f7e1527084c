import type { Play } from '@/dev/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseUnderAnOpenDome: Play = (player) =>
  drawLine(player, [-90, -10], [-72, 35], [0, 60], [72, 35], [90, -10]);

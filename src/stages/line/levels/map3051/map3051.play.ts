import type { Play } from '@/dev/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseUnderAnOpenDome: Play = (player) =>
  drawLine(player, [-80, -112], [-80, 58], [80, 58], [80, -112]);

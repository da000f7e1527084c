import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseBehindAWallThatFalls: Play = (player) =>
  drawLine(player, [-140, -180], [-100, 20]);

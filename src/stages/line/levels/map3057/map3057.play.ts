import type { Play } from '@/dev/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseBehindAWallThatFalls: Play = (player) =>
  drawLine(player, [-140, -180], [-100, 20]);

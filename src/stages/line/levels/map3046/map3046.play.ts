import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseTheDoor: Play = (player) =>
  drawLine(player, [120, -144], [-60, -144], [-290, -50]);

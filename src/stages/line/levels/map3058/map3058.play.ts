import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseWhenTheCorkFallsThrough: Play = (player) => drawLine(player, [-12, 80], [12, 80]);

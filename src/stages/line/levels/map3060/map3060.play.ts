import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseOpenBelow: Play = (player) => drawLine(player, [460, 64], [50, 64], [50, -60]);

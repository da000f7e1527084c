import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseWithALidOnTheHoop: Play = (player) => drawLine(player, [100, 20], [330, 20]);

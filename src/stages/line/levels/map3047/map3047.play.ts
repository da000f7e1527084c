import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseWithAPebbleOnTheReef: Play = (player) => drawLine(player, [390, -120]);

import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseInTheSecondPipe: Play = (player) => drawLine(player, [-384, 74], [-270, 52]);

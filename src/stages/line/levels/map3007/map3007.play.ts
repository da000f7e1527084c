import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseTheLineToo: Play = (player) => drawLine(player, [80, -30], [380, -30]);

import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { win } from '@/stages/line/line.play';

export const loseWithAnOrdinarySword: Play = (player) => drawLine(player, [-360, 90], [-40, 90]);

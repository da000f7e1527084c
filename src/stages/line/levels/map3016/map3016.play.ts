import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** It only leads to the next spring. */
export const loseByARamp: Play = (player) => drawLine(player, [-332, -192], [18, -42]);

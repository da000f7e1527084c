import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { win } from '@/stages/line/line.play';

export const loseWithAnOrdinarySword: Play = (player) => drawLine(player, [-360, 90], [-40, 90]);

/** Who takes the picture of the hilt for the sword's own begins to its right. */
export const winBesideTheHilt: Play = (player) => drawLine(player, [-320, 90], [240, 90]);

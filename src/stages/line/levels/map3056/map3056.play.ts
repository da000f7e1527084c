import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** The bees carry it off. */
export const loseWithAThinLid: Play = (player) => drawLine(player, [-420, -76], [-120, -76]);

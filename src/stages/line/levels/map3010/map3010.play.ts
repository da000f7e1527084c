import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** Pushed the other way, the egg rolls against the rock. */
export const loseByAStick: Play = (player) => drawLine(player, [-270, 130], [-240, 240]);

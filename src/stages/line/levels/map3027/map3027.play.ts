import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseWithOnlyABridge: Play = (player) => drawLine(player, [70, -176], [360, -176]);

/** He gets the key, but falls into the river. */
export const loseWithTheKey: Play = (player) => drawLine(player, [-112, -12], [-112, -192]);

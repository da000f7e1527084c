/*
 * Adds one stroke to the shared win and loss: a level roof from side to side, which loses.
 */
import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseUnderAFlatRoof: Play = (player) => drawLine(player, [-340, -30], [340, -30]);

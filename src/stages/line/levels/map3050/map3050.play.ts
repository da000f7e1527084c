/*
 * Plays a losing stroke: flat across the ditch, it leaves the burrow open.
 */
import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseUnderALid: Play = (player) => drawLine(player, [-160, -80], [160, -80]);

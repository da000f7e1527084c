/*
 * A play whose one straight stroke loses, beside the shared ones.
 */
import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseOnAPlainSlope: Play = (player) => drawLine(player, [-380, -56], [230, -196]);

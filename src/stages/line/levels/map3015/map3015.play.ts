/*
 * Adds one nearly straight stroke to the shared win and loss.
 */
import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/**
 * It spans -220 to 230 and so reaches neither peak, at -262 and 262, to hook on to.
 */
export const loseOnAStraightLine: Play = (player) => drawLine(player, [-220, -40], [230, -36]);

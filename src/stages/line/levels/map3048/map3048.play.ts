import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** The ballast holds her. */
export const strandOnAPlainBridge: Play = (player) => drawLine(player, [-140, -20], [140, -70]);

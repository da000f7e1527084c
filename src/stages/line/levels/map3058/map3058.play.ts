import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** It lies on the dipper, and gapes. */
export const loseUnderAFlatLid: Play = (player) => drawLine(player, [-130, 48], [100, 48]);

import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseOpenBelow: Play = (player) => drawLine(player, [300, 64], [30, 64], [20, -120]);

/** He doesn't go in there. */
export const loseByMendingTheBridge: Play = (player) => drawLine(player, [-330, -140], [40, -70]);

import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseWithOnlyABridge: Play = (player) => drawLine(player, [70, -176], [360, -176]);

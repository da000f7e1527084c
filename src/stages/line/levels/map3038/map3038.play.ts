import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseOnALevelBridge: Play = (player) => drawLine(player, [-400, -24], [400, -24]);

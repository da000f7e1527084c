import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseWithAFeather: Play = (player) => drawLine(player, [0, -40], [30, -40]);

export const loseWithABridge: Play = (player) => drawLine(player, [-330, -50], [260, -30]);

export const loseWithALowWeight: Play = (player) => drawLine(player, [-20, 20], [100, 20]);

import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseWhenTheLiftLeavesEarly: Play = (player) => drawLine(player, [10, -30], [80, -30]);

export const loseOnARamp: Play = (player) => drawLine(player, [-120, -180], [130, -170], [280, 20]);

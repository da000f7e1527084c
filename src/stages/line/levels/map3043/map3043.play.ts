import type { Play } from '@/play/play';
import { circle } from '@/stages/line/kit';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** The button's rim doesn't hold it up. */
export const winWithASmallBall: Play = (player) => drawLine(player, ...circle([-290, 84], 12));

export const loseWhenTheLiftLeavesEarly: Play = (player) => drawLine(player, [10, -30], [80, -30]);

export const loseOnARamp: Play = (player) => drawLine(player, [-120, -180], [130, -170], [280, 20]);

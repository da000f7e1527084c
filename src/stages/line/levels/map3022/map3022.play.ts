import type { Play } from '@/play/play';
import { circle } from '@/stages/line/kit';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseBehindAWall: Play = (player) => drawLine(player, [-200, 40], [-200, -120]);
export const loseUnderTheShield: Play = (player) => drawLine(player, ...circle([-190, -60], 56));

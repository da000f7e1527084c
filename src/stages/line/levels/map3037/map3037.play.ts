import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseOffAnOpenSlope: Play = (player) => drawLine(player, [150, -80], [-380, 60]);

import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseUnderHisOwnWall: Play = (player) => drawLine(player, [230, -120], [236, 130]);

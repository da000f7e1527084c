import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseBehindAThinWall: Play = (player) => drawLine(player, [-400, 100], [-400, -176]);

export const loseBehindAShortWall: Play = (player) => drawLine(player, [-400, -70], [-400, -180]);

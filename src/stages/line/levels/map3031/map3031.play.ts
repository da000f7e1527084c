import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseBehindAThinWall: Play = (player) => drawLine(player, [-340, 100], [-340, -176]);

export const loseBehindAShortWall: Play = (player) => drawLine(player, [-340, -70], [-340, -180]);

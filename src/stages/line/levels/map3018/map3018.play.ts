import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseAtTheCardboardDoor: Play = (player) => drawLine(player, [-335, -124], [300, -124]);

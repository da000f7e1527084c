import type { Play } from '@/play/play';
import { drawHint } from '@/stages/line/line.play';

export { win } from '@/stages/line/line.play';

export const loseTheRace: Play = (player) => drawHint(player);

import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseBelowARoofWithoutARim: Play = (player) => drawLine(player, [-400, 50], [170, -30]);

import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { win } from '@/stages/line/line.play';

export const loseOnAPlank: Play = (player) => drawLine(player, [-80, 70], [200, 70]);

export const loseWithoutACar: Play = (player) => drawLine(player, [240, 160]);

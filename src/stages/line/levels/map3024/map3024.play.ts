import type { Play } from '@/play/play';
import { circle } from '@/stages/line/kit';
import { drawLine } from '@/stages/line/line.play';

export { win } from '@/stages/line/line.play';

const throwRing =
  (radius: number): Play =>
  (player) =>
    drawLine(player, ...circle([-150, 76], radius));

export const loseTooLight = throwRing(25);
export const loseOnTheBystander = throwRing(74);
export const loseTooHeavy = throwRing(105);

import type { Play } from '@/play/play';
import type { Point } from '@/stages/line/kit';
import { drawHint, drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

const SLAB = [0, 14, 28].flatMap((dy): Point[] => [
  [-370, 20 + dy],
  [-230, 20 + dy],
]);

/** As heavy as a box, though it lies flat. */
export const winWithAScribble: Play = (player) => drawLine(player, ...SLAB);

export const loseWithAMereLine: Play = (player) => drawLine(player, [-370, 20], [-230, 20]);

export const loseWithBothStoppedUp: Play = async (player) => {
  await drawHint(player);
  await drawLine(player, [90, 70], [190, 70], [190, 100]);
};

export const loseWithOneLineForBoth: Play = (player) => drawLine(player, [-400, 20], [215, 20]);

import type { Play } from '@/play/play';
import { drawHint, drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseWithBothStoppedUp: Play = async (player) => {
  await drawHint(player);
  await drawLine(player, [90, 70], [190, 70], [190, 100]);
};

export const loseWithOneLineForBoth: Play = (player) => drawLine(player, [-400, 20], [215, 20]);

import type { Play } from '@/dev/play/play';
import { drawHint, drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseWithBothStoppedUp: Play = async (player) => {
  await drawHint(player);
  await drawLine(player, [90, 30], [190, 30], [190, 60]);
};

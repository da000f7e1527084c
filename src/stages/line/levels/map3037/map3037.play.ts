import type { Play } from '@/play/play';
import { drawDot, drawLine, hearOfLoss } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseOffAnOpenSlope: Play = (player) => drawLine(player, [150, -80], [-380, 60]);

/** Nothing gets him up again who has stopped bouncing. */
export const loseWornOut: Play = async (player) => {
  await drawDot(player);
  await hearOfLoss(player, 30);
};

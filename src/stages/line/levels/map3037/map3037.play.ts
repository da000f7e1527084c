import type { Play } from '@/play/play';
import { circle } from '@/stages/line/kit';
import { drawDot, drawLine, hearOfLoss } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseOffAnOpenSlope: Play = (player) => drawLine(player, [150, -80], [-380, 60]);

/** Nothing gets him up again who has stopped bouncing. */
export const loseWornOut: Play = async (player) => {
  await drawDot(player);
  await hearOfLoss(player, 30);
};

/** He lies on the line itself, and isn't asked for another one until the time is up. */
export const loseInARing: Play = async (player) => {
  await drawLine(player, ...circle([-200, 90], 120));
  await hearOfLoss(player, 30);
};

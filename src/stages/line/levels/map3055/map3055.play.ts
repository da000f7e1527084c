import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** When the islands sink it hangs on his head. */
export const loseUnderALowDome: Play = (player) =>
  drawLine(player, [-70, -20], [-70, 70], [70, 70], [70, -20]);

/** It looks high enough while they are awake. */
export const loseUnderAHighDome: Play = (player) =>
  drawLine(player, [-90, -36], [-105, 65], [-70, 145], [0, 170], [70, 145], [105, 65], [90, -36]);

import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** When the islands sink it hangs on his head. */
export const loseUnderALowDome: Play = (player) =>
  drawLine(player, [-70, -20], [-70, 70], [70, 70], [70, -20]);

/** It looks high enough while they are awake. */
export const loseUnderAHighDome: Play = (player) =>
  drawLine(player, [-90, -20], [-105, 65], [-70, 115], [0, 140], [70, 115], [105, 65], [90, -20]);

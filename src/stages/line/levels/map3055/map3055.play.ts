import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** When the islands sink it hangs on his head. */
export const loseUnderALowDome: Play = (player) =>
  drawLine(player, [-70, -60], [-70, 30], [70, 30], [70, -60]);

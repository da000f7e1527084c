/*
 * Plays a losing tent whose legs both end at -76, far above the meadow.
 */
import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseUnderATentOfEqualLegs: Play = (player) =>
  drawLine(player, [100, -76], [200, 14], [300, -76]);

import type { Play } from '@/play/play';
import { drawHint, drawLine, drawNoMore } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** The bridge's upper end lies right at his feet, and doesn't hold him up. */
export const winOverTheEndOfALongBridge: Play = async (player) => {
  await drawLine(player, [-300, -165], [200, 0]);
  await player.wait(0.8);
  await drawHint(player, 1);
};

export const loseWithoutAPush: Play = async (player) => {
  await drawHint(player);
  await drawNoMore(player);
};

export const loseOffTheFarSide: Play = async (player) => {
  await drawHint(player);
  await drawLine(player, [236, 28], [166, 148]);
};

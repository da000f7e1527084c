import type { Play } from '@/play/play';
import type { LineLevel } from '@/stages/line/kit';
import { drawLine, drawNoMore } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** Beside the bank the last trampoline throws him straight up for ever, and he says so. */
export const loseOnTheSpot: Play = async (player) => {
  await drawLine(player, [-397, 51], [223, -3]);
  const level = player.level as LineLevel;
  await player.until(() => level.bMissTold, 'he says that he gets nowhere', 9);
  await drawNoMore(player);
};

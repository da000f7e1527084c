import type { Play } from '@/play/play';
import { drawDot, drawLine } from '@/stages/line/line.play';

export { win } from '@/stages/line/line.play';

/** Seconds for which the door waits for another stroke. */
const PONDERING = 30;

export const lose: Play = async (player) => {
  await drawDot(player);
  await player.wait(PONDERING);
};

/** Pushed the other way, the egg rolls over the island and falls from its far end. */
export const winTheLongWay: Play = async (player) => {
  await drawLine(player, [-229, 157], [-297, 72], [-354, 67], [-351, -47], [228, -190]);
};

/** Nor does it fall as far as the shore. */
export const loseByAMerePush: Play = async (player) => {
  await drawLine(player, [-229, 157], [-297, 72], [-354, 67], [-351, -47]);
  await player.wait(PONDERING);
};

/** Whoever has built the slide may take his time to find the push. */
export const winAfterLongThought: Play = async (player) => {
  await drawLine(player, [-400, -120], [-200, -140], [250, -166]);
  await player.wait(20);
  await drawLine(player, [-229, 157], [-297, 72], [-354, 67], [-351, -47]);
};

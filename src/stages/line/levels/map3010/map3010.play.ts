import type { Play } from '@/play/play';
import { drawLine, drawNoMore } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** Pushed the other way, the egg rolls over the island and falls from its far end. */
export const winTheLongWay: Play = async (player) => {
  await drawLine(player, [-229, 157], [-297, 72], [-354, 67], [-351, -47], [228, -190]);
};

/** Nor does it fall as far as the shore. */
export const loseByAMerePush: Play = async (player) => {
  await drawLine(player, [-229, 157], [-297, 72], [-354, 67], [-351, -47]);
  await drawNoMore(player);
};

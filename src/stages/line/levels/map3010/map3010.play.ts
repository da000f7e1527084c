import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** Pushed the other way, the egg takes so long that the clock has to wait for it. */
export const winTheLongWay: Play = async (player) => {
  await drawLine(player, [-229, 157], [-297, 72], [-354, 67], [-351, -47], [228, -190]);
  await player.wait(6);
};

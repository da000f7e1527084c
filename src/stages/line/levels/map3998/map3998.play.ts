import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

/** No countdown throws the painter out. */
export const win: Play = async (player) => {
  await drawLine(player, [150, 20], [190, -40], [230, 20]);
  await player.wait(6);
  await drawLine(player, [150, 60], [230, 60]);
  await player.wait(11);
};

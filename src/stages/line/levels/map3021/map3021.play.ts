import type { Play } from '@/play/play';
import { drawLine, waitInHope } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseWithALidOnTheHoop: Play = (player) => drawLine(player, [100, 20], [330, 20]);

/** It rolls off a stroke, late, and the guard doesn't mock what is in the net already. */
export const winOffALid: Play = async (player) => {
  await drawLine(player, [151, 30], [326, 30], [308, 157]);
  await waitInHope(player, 7);
};

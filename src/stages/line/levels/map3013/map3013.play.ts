import type { Play } from '@/play/play';
import { drawHint } from '@/stages/line/line.play';

export { win } from '@/stages/line/line.play';

export const loseTheRace: Play = (player) => drawHint(player);

/** The pit is far enough away for a second stroke. */
export const winDoorFirst: Play = async (player) => {
  await drawHint(player, 1);
  await player.wait(0.5);
  await drawHint(player);
};

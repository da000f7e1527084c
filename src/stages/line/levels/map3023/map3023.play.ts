import type { Play } from '@/play/play';
import { drawHint, drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

export const loseBehindAWall: Play = (player) => drawLine(player, [60, 20], [60, -150]);

/** He is hit in the last second, and the end of the countdown doesn't save him. */
export const loseAtTheLastMoment: Play = async (player) => {
  await drawHint(player);
  await player.wait(8.6);
  await drawLine(player, [280, -90], [320, -90]);
};

/*
 * Plays a win with both hint strokes and a loss with the first one alone.
 */
import type { Play } from '@/play/play';
import { drawHint } from '@/stages/line/line.play';

export const win: Play = async (player) => {
  await drawHint(player);
  // At x 200 he is past the end of the second stroke, which lies at 186.
  await player.until(() => player.hero.x > 200, 'he is on the hill');
  await drawHint(player, 1);
};

export const loseOnTheWayBack: Play = async (player) => {
  await drawHint(player);
  await player.wait(5);
};

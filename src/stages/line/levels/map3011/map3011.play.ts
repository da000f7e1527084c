/*
 * Plays the level to a win with both hint strokes, and to a loss with the first one alone.
 */
import type { Play } from '@/play/play';
import { bodyOf } from '@/stages/line/kit';
import { drawHint, drawNoMore } from '@/stages/line/line.play';

export const win: Play = async (player) => {
  await drawHint(player);
  // The level sets gravityScale to 0 when the egg is back at the surface, and only then can a
  // weight press it down.
  await player.until(() => bodyOf(player.hero).gravityScale === 0, 'the egg floats');
  await drawHint(player, 1);
};

export const loseAfloatAboveTheDoor: Play = async (player) => {
  await drawHint(player);
  await drawNoMore(player);
};

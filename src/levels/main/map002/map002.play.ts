/*
 * Leaps over the crate to its left side, pushes it right past 150, then steps back to 0 for a
 * run-up.
 */
import type { Play } from '@/play/play';

export const win: Play = async ({ walk, leap, landed, find, hero }) => {
  await walk('left', () => hero.x < find('box').x + 90);
  await leap('left');
  await walk('left', () => hero.x < find('box').x - 60);
  await walk('right', () => find('box').x > 150);
  await walk('left', 0);
  await leap('right');
  await landed();
  await leap('right');
  await walk('right');
};

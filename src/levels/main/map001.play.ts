/*
 * Wins by a single walk to the right, with no stopping point given.
 */
import type { Play } from '@/play/play';

export const win: Play = async ({ walk }) => {
  await walk('right');
};

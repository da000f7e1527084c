/*
 * Wins by walking right without a stopping point, towards the door.
 */
import type { Play, Terms } from '@/play/play';

export const terms: Terms = { keysAreTheTrick: 'It only shows how to walk.' };

export const win: Play = async ({ walk }) => {
  await walk('right');
};

/*
 * Drags the cloud into place before the hero moves, then takes two leaps with a pause between.
 */
import type { Play } from '@/play/play';

export const win: Play = async ({ drag, walk, leap, wait }) => {
  await drag('drag', { x: -10, y: -10 });
  await walk('right', -120);
  await leap('right', 0.7);
  await wait(0.5);
  await leap('right');
  await walk('right');
};

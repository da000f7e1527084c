import type { Play } from '@/play/play';

export const win: Play = async ({ tap, wait, walk, leap }) => {
  await tap('CC_nodeTouch');
  await wait(1);
  await walk('right', 10);
  await leap('right');
  await walk('right');
};

/** Nine deaths are more than one can jump over. */
export const lose: Play = async ({ walk, leap }) => {
  await walk('right', -240);
  await leap('right');
};

import type { Play } from '@/play/play';

export const win: Play = async ({ drag, walk }) => {
  await drag('CC_nodeRaft', { x: -60, y: -60 });
  await drag({ x: 300, y: -220 }, { x: -130, y: -220 });
  await walk('right');
};

/** Too far to jump. */
export const lose: Play = async ({ walk, leap }) => {
  await walk('right', -210);
  await leap('right', 3);
};

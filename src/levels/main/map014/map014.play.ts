import type { Play } from '@/dev/play/play';

export const win: Play = async ({ drag, walk }) => {
  await drag('CC_nodeRaftDoor', { x: -60, y: -100 });
  await walk('right');
};

/** Too far to jump. */
export const lose: Play = async ({ leap }) => {
  await leap('right', 3);
};

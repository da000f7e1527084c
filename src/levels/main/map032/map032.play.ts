import type { Play } from '@/dev/play/play';

export const win: Play = async ({ drag, walk, leap }) => {
  await drag('CC_nodeRight', 'CC_nodeTouchRight');
  await drag('CC_nodeJump', 'CC_nodeTouchJump');
  await walk('right', 120);
  await leap('right');
  await walk('right');
};

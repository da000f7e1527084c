import type { Play } from '@/play/play';

export const win: Play = async ({ drag, walk, leap }) => {
  await drag('CC_nodeRight', { x: -312, y: -210 });
  await drag('CC_nodeJump', { x: 432, y: -210 });
  await drag('CC_nodeLeft', { x: 145, y: -78 });
  await walk('right', 30);
  await leap('right');
  await leap('right');
  await walk('right');
};

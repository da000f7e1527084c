import type { Play } from '@/play/play';

export const win: Play = async ({ walk, leap, landed, find }) => {
  await walk('left', -180);
  await leap('left');
  await walk('right', () => find('box').x > 150);
  await walk('left', 0);
  await leap('right');
  await landed();
  await leap('right');
  await walk('right');
};

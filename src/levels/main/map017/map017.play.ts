import type { Play } from '@/play/play';

/** The way on is barred, so he comes back to the pit. */
export const win: Play = async ({ walk, leap, until, wait, hero }) => {
  await walk('right', -70);
  await leap('right');
  await walk('left', 110);
  await until(() => hero.y < -1300, 'he is at the bottom', 6);
  await wait(0.3);
  await walk('left');
};

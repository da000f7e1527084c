import type { Play } from '@/play/play';

export const win: Play = async ({ walk, wait }) => {
  await walk('right', 100);
  await wait(4);
  await walk('left');
};

import type { Play } from '@/dev/play/play';

export const win: Play = async ({ walk }) => {
  await walk('right');
};

import type { Play } from '@/play/play';

export const win: Play = async ({ walk, drag, wait }) => {
  await walk('right', 100);
  await wait(2);
  await drag('CC_nodeKey', 'posEnd');
  await wait(1.5);
  await walk('right');
};

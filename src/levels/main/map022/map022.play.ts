import type { Play } from '@/dev/play/play';

export const win: Play = async ({ walk, jump, wait }) => {
  await walk('right', 'CC_nodeDoorEnd');
  await walk('left', 'CC_nodeKey');
  await jump();
  await wait(2.5);
  await walk('right');
};

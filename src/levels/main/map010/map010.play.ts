import type { Play } from '@/play/play';

export const win: Play = async ({ walk, wait, touch, find, hero }) => {
  await walk('right', 1100);
  await wait(0.5);
  const finger = await touch('CC_nodeDoorEnd');
  await walk(find('CC_nodeDoorEnd').x > hero.x ? 'right' : 'left');
  await finger.lift();
};

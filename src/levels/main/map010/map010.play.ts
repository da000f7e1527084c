import type { Play } from '@/play/play';

export const win: Play = async ({ walk, wait, touch, find, hero }) => {
  await walk('right', 1100);
  await wait(0.5);
  const finger = await touch('CC_nodeDoorEnd');
  await walk(find('CC_nodeDoorEnd').x > hero.x ? 'right' : 'left');
  await finger.lift();
};

/** Let go out of sight, the door keeps its distance for good. */
export const strandFarFromTheDoor: Play = async ({ walk, touch, hero }) => {
  await walk('right', 300);
  const finger = await touch('CC_nodeDoorEnd');
  const { x } = hero;
  await walk('left', x - 500);
  await finger.lift();
};

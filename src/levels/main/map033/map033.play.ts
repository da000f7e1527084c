import type { Play } from '@/dev/play/play';

export const win: Play = async ({ walk, wait, touch }) => {
  await walk('right', 'CC_nodeLift');
  await wait(0.4);
  const finger = await touch('CC_nodeLift');
  await finger.moveBy(0, 260, 1);
  await walk('right');
};

/** Nobody holds the lift. */
export const lose: Play = async ({ walk }) => {
  await walk('right');
};

import type { Play } from '@/play/play';

export const win: Play = async ({ touch, walk }) => {
  await touch('CC_nodeMonsterEye');
  await walk('right');
};

export const loseBehindTheCrates: Play = async ({ walk }) => {
  await walk('right');
};

/** He also sees what goes on under his tower. */
export const loseLettingGo: Play = async ({ touch, walk }) => {
  const finger = await touch('CC_nodeMonsterEye');
  await walk('right', 200);
  await finger.lift();
};

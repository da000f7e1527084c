import type { Play } from '@/dev/play/play';

const HATS = ['CC_nodeMagicHat1', 'CC_nodeMagicHat2', 'CC_nodeMagicHat3'];

export const win: Play = async ({ wait, touch, walk, until, find }) => {
  await wait(4);
  const fingers = [];
  for (const hat of HATS) fingers.push(await touch(hat));
  for (const finger of fingers) await finger.lift();
  await until(() => find('CC_nodeKey').active, 'the key');
  await walk('right');
};

/** He is sure that he has kept an eye on the key. */
export const lose: Play = async ({ wait, tap }) => {
  await wait(4);
  await tap(HATS[1]);
};

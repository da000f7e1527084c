import type { Play, Terms } from '@/play/play';

const HATS = ['CC_nodeMagicHat1', 'CC_nodeMagicHat2', 'CC_nodeMagicHat3'];

export const terms: Terms = { fingers: { pads: 3 } };

export const win: Play = async ({ wait, tapTogether, walk, until, find }) => {
  await wait(4);
  await tapTogether(...HATS);
  await until(() => find('CC_nodeKey').active, 'the key');
  await walk('right');
};

/** He is sure that he has kept an eye on the key. */
export const lose: Play = async ({ wait, tap }) => {
  await wait(4);
  await tap(HATS[1]);
};

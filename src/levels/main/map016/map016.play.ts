import type { Play, Terms } from '@/play/play';

export const terms: Terms = {
  keysAreTheTrick: 'Who jumps where nothing is to be seen has found the stones.',
};

export const win: Play = async ({ walk, jump, landed }) => {
  await walk('right', 'box');
  await jump();
  await landed();
  await walk('left', -200);
  for (const goal of ['box', 'groudHide', 'CC_nodeDoorEnd']) {
    await jump();
    await walk('right', goal);
    await landed();
  }
};

/** Who trusts his eyes walks onto the bridge. */
export const lose: Play = async ({ walk }) => {
  await walk('right');
};

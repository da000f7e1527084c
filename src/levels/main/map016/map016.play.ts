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

/** A stone that was found stays in sight after a fall, and the bird waits on the next one. */
export const winAfterAFall: Play = async ({ walk, jump, landed, die, find, until }) => {
  await walk('right', 'box');
  await jump();
  await landed();
  await die(() => walk('right'));
  await until(() => find('box').getChildByName('spr2')!.active, 'the stone is in sight', 0);
  await until(() => find('CC_nodeBird').x === find('groudHide').x, 'the bird has moved on', 0);
  await walk('right', -200);
  for (const goal of ['box', 'groudHide', 'CC_nodeDoorEnd']) {
    await jump();
    await walk('right', goal);
    await landed();
  }
};

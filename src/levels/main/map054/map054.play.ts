import type { Play, Terms } from '@/play/play';

export const terms: Terms = {
  keysAreTheTrick: 'The trick is to walk the other way.',
  leavesTheScreen: 'He is beyond the edge before the camera swings over.',
};

/** To work first, as everybody does; and no firework gives home away before he is there. */
export const win: Play = async ({ walk, until, find }) => {
  const bursts = () => find('CC_nodeSpineRoot').children.length;
  await walk('right', 300);
  await until(() => bursts() === 0, 'the sky is dark', 0.1);
  await walk('left', -800);
  await until(() => bursts() > 0, 'fireworks greet him', 2);
  await walk('left');
};

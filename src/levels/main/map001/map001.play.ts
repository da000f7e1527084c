import { isSpeaking } from '@/level/kit';
import type { Play, Terms } from '@/play/play';

export const terms: Terms = { keysAreTheTrick: 'It only shows how to walk.' };

export const win: Play = async ({ walk }) => {
  await walk('right');
};

/** The tree follows him, and denies it. */
export const winAfterLookingBack: Play = async ({ walk, until, find, sees, hero }) => {
  const tree = find('CC_nodeTree');
  const { x } = tree;
  await walk('right', 100);
  await until(() => sees('CC_nodeRunner') && tree.x > x, 'the tree is afoot', 0.1);
  await walk('left', () => hero.x < 90);
  await until(() => isSpeaking(tree) && !sees('CC_nodeRunner'), 'it is just a tree', 1);
  await walk('right');
};

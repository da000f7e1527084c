import type { Play, Terms } from '@/play/play';

export const terms: Terms = {
  keysAreTheTrick: 'Jumping again and again is what takes him up to the god.',
};

export const win: Play = async ({ walk, jump, wait, until, landed, find, hero }) => {
  const [god, gold, tree] = ['CC_nodeMammon', 'CC_nodeBigGold', 'CC_nodeTree'].map(find);
  await walk('right', -100);
  await until(() => find('CC_nodeBubbleTarget').scale === 1, 'the toll is named');
  const height = god.y;
  while (god.y === height) {
    if (hero.y < height) await jump();
    await wait(0.1);
  }
  await landed();
  await until(() => gold.active, 'the gold lies on the ground');
  await walk(gold.x < hero.x ? 'left' : 'right', () => !gold.isValid || gold.scale < 1);
  await until(() => tree.y < -340, 'the tree gives way');
  await walk('right', 'CC_nodeDoorEnd');
};

/** Small change is counted, and is no way past the tree. */
export const winAfterSmallChange: Play = async (player) => {
  const { walk, wait, until, find, hero } = player;
  await walk('right', -100);
  await wait(12);
  await walk('right', 200);
  await until(() => hero.x < 220 && !find('CC_nodeDoorEnd').active, 'the way stays barred', 1);
  await walk('left', -100);
  await win(player);
};

import type { Play } from '@/play/play';

export const win: Play = async ({ wait, tap, walk, until, find }) => {
  await wait(1.4);
  await tap('CC_nodeCircle');
  await until(() => find('CC_nodeMonster').x > 400, 'the monster leaves');
  await walk('right');
};

/** A pull at the full stop doesn't give it to him; junk is thrown back, and he stays where he is. */
export const winAfterOfferingJunk: Play = async (player) => {
  const { drag, wait, until, find } = player;
  await wait(1.4);
  await drag('CC_nodeCircle', 'CC_nodeMonster');
  await drag('box', { x: -120, y: 120 });
  await until(() => find('CC_nodeBoxItems').children.length > 0, 'the crate breaks');
  await wait(0.7);
  const [junk] = find('CC_nodeBoxItems').children;
  await drag(junk, 'CC_nodeMonster');
  await wait(2);
  await win(player);
};

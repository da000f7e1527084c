import type { Play } from '@/play/play';

export const win: Play = async ({ walk, jump, until, find, wait }) => {
  await walk('left', -280);
  await jump();
  await until(() => find('CC_nodeKey').active, 'the key springs out', 1);
  await wait(0.5);
  await walk('right');
};

/** Neither a crate on its lid nor a jump beside it opens the box. */
export const winAfterWrongTries: Play = async (player) => {
  const { drag, walk, jump, landed, until, find } = player;
  await drag('box', { x: 225, y: 150 }, { x: -300, y: 150 });
  await walk('left', -150);
  await jump();
  await landed();
  await until(() => !find('box').active && find('CC_nodeBox').active, 'only the crate is gone', 1);
  await win(player);
};

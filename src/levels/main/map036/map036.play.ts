import type { Play } from '@/play/play';

export const win: Play = async ({ tap, wait, drag, until, find, walk, leap }) => {
  await tap('balloon1');
  await wait(1.5);
  await drag('balloon2', { x: 15, y: 20 }, { x: 15, y: -75 });
  await until(() => find('CC_nodeKey').y > -60, 'the key rises');
  await wait(1);
  await walk('right', -105);
  await leap('right');
  await walk('right');
};

/** So near, and yet. */
export const lose: Play = async ({ tap, wait, walk }) => {
  await tap('balloon1');
  await wait(1);
  await walk('right');
};

/** The yellow balloon is no step up to the key. */
export const loseByHopping: Play = async ({ walk, hold, jump, wait, hero }) => {
  await walk('right', -330);
  await hold('right');
  while (hero.x < -150) {
    await jump();
    await wait(0.03);
  }
};

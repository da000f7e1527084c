import type { Play } from '@/play/play';

export const win: Play = async ({ drag, wait, walk, leap, until, sees, hero }) => {
  await drag('balloon2', { x: hero.x, y: 50 });
  await wait(0.5);
  await walk('right', -150);
  await leap('right', 2.3);
  await until(() => !sees('nodeDoorFalse'), 'the key has opened the exit', 3);
  await walk('right');
};

/** The balloon brings him the key out of the spikes, and then it is free for him. */
export const winWithTheKeyFromTheSpikes: Play = async (player) => {
  const { tap, wait, drag, until, sees, hero } = player;
  await tap('balloon1');
  await wait(1.5);
  await drag(
    'balloon2',
    { x: 40, y: 20 },
    { x: 40, y: -75 },
    { x: 40, y: 120 },
    { x: hero.x, y: 60 },
  );
  await until(() => !sees('nodeDoorFalse'), 'the key has opened the exit', 3);
  await win(player);
};

/** Riches first: the coin goes up alone. Then he crosses without the key, and lets the balloon go to fetch it. */
export const winAfterTheCoin: Play = async (player) => {
  const { tap, wait, drag, until, sees, hero, find, walk, leap, jump } = player;
  const coin = find('bait');
  await drag('balloon2', { x: coin.x, y: 20 }, { x: coin.x, y: -80 });
  await until(() => coin.y > 0, 'the coin rises');
  await drag('balloon2', { x: -200, y: 120 }, { x: hero.x, y: 60 });
  await tap('balloon1');
  await wait(0.5);
  await walk('right', -150);
  await leap('right', 2.3);
  await wait(0.5);
  await drag('balloon2', { x: 40, y: 20 }, { x: 40, y: -75 });
  await until(() => find('CC_nodeKey').y > 20, 'the key rises');
  await drag('balloon2', { x: hero.x, y: 60 });
  await wait(2);
  await walk('right', 'CC_nodeKey');
  await jump();
  await until(() => !sees('nodeDoorFalse'), 'the key has opened the exit', 3);
  await walk('left', 330);
  await walk('right');
};

/** What won in the main line: he gets the key, but not across. */
export const loseWithTheKeyAfloat: Play = async ({ tap, wait, drag, until, find, walk, leap }) => {
  await tap('balloon1');
  await wait(1.5);
  await drag('balloon2', { x: 40, y: 20 }, { x: 40, y: -75 });
  await until(() => find('CC_nodeKey').y > -60, 'the key rises');
  await wait(1);
  await walk('right', -140);
  await leap('right', 2);
};

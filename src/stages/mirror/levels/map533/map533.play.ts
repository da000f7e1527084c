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

/** On second thoughts: pulled off him again, the balloon first fetches the key from the spikes. */
export const winWithABorrowedBalloon: Play = async (player) => {
  const { wait, drag, hero } = player;
  await drag('balloon2', { x: hero.x, y: 50 });
  await wait(0.5);
  await winWithTheKeyFromTheSpikes(player);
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

import type { Play, Terms } from '@/play/play';

export const terms: Terms = {
  keysAreTheTrick: 'The trick is to dare to walk on where the screen ends.',
  leavesTheScreen: 'He walks round the world.',
};

const isKicked = (prankster: { y: number }) => () => prankster.y > -110;

export const win: Play = async ({ walk, wait, find, hero }) => {
  const [prankster, key, exit] = ['CC_nodeRoleMonster', 'CC_nodeKey', 'CC_nodeDoorEnd'].map(find);
  await walk('right', -165);
  await wait(1.5);
  await walk('left', isKicked(prankster));
  await walk('left', () => key.y > -60);
  await walk('left', () => hero.x < -300);
  await wait(1);
  await walk(exit.x < hero.x ? 'left' : 'right');
};

/** From the middle he is never caught, and each touch of the key sends the door to the other side. */
export const winAfterChasing: Play = async ({ walk, wait, until, find, hero }) => {
  const [prankster, door] = ['CC_nodeRoleMonster', 'CC_nodeDoorFalse'].map(find);
  await walk('right', 430);
  await until(() => prankster.x === -410 && door.x === 320, 'both are out of reach again', 2);
  await wait(1);
  await walk('right', isKicked(prankster));
  await until(() => hero.x < -410, 'he has come round the world', 1);
  await walk('right');
};

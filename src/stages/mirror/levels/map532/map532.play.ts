import type { Play } from '@/play/play';

export const win: Play = async ({ tap, wait, drag, until, sees, walk }) => {
  await tap('CC_nodeMenBegin');
  await wait(0.6);
  await drag('CC_nodeLabel', 'CC_nodeGirl');
  await until(() => !sees('CC_nodeMonster'), 'the sixth friend has flung the monster');
  await walk('right');
};

/** What won in the main line only earns a taunt. */
export const winAfterTheWordHasFailed: Play = async (player) => {
  const { drag, until, sees, walk, hero } = player;
  await drag('CC_nodeLabel', 'CC_nodeMonster');
  await until(() => sees('speech'), 'the monster mocks him', 1);
  await walk('right', () => hero.y > -110);
  await until(() => hero.x < -50, 'he is thrown back', 1);
  await win(player);
};

export const winWithTheWordLeftOnTheDoor: Play = async ({ tap, wait, drag, until, sees, walk }) => {
  await drag('CC_nodeLabel', 'CC_nodeMenBegin');
  await tap('CC_nodeLabel');
  await wait(0.6);
  await drag('CC_nodeLabel', 'CC_nodeGirl');
  await until(() => !sees('CC_nodeMonster'), 'the sixth friend has flung the monster');
  await walk('right');
};

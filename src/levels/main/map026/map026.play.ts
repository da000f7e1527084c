import type { Play } from '@/play/play';

export const win: Play = async ({ hold, letGo, hero, tap, drag, walk, wait, find, until }) => {
  for (let step = 0; step < 40; step++) {
    await hold('right');
    await wait(0.11);
    await letGo('right');
    await wait(0.05);
  }
  await until(() => hero.x < find('CC_nodeMonster').x, 'no drumming gets him past the monster', 1);
  await tap('CC_nodeMenBegin');
  await wait(3.5);
  await drag('CC_nodeLabel', 'CC_nodeMonster');
  await until(() => !find('CC_nodeMonster').active, 'the monster gives in');
  await walk('right');
};

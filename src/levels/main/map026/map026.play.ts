import type { Play } from '@/dev/play/play';

export const win: Play = async ({ tap, drag, walk, wait, find, until }) => {
  await tap('CC_nodeMenBegin');
  await wait(3.5);
  await drag('CC_nodeLabel', 'CC_nodeMonster');
  await until(() => !find('CC_nodeMonster').active, 'the monster gives in');
  await walk('right');
};

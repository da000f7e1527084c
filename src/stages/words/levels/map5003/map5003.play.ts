import type { Play } from '@/play/play';

export const win: Play = async ({ tap, drag, wait, until, find, findAll }) => {
  const wood = () => findAll('CC_nodeMu').filter((log) => log.active && log.opacity === 255);
  await tap('CC_nodeBoxClose');
  await wait(0.4);
  await drag('CC_nodeLian', 'CC_nodeFire');
  for (const tree of ['CC_nodeSen3', 'CC_nodeSen2']) {
    await drag('CC_nodeFuSpine', tree);
    await wait(1);
    for (const log of wood()) {
      await until(() => find('CC_nodeFire').scale < 1, 'the fire wants more');
      await drag(log, 'CC_nodeFire');
    }
  }
};

export const loseInTheDark: Play = async ({ wait }) => {
  await wait(12);
};

/** The three tools alone don't last the night. */
export const loseByBurningTheAxe: Play = async ({ tap, drag, wait }) => {
  await tap('CC_nodeBoxClose');
  for (const tool of ['CC_nodeFuSpine', 'CC_nodeLian', 'CC_nodeChui']) {
    await wait(1.2);
    await drag(tool, 'CC_nodeFire');
  }
  await wait(6);
};

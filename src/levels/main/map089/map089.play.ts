import type { Play } from '@/play/play';

export const win: Play = async ({ drag, wait, walk }) => {
  await drag('CC_nodeWing1', 'CC_nodeLock');
  await wait(0.8);
  await walk('right');
};

/** A key costs its wing and opens nothing; the other wing still does it. */
export const winAfterTheKey: Play = async ({ tap, drag, wait, walk }) => {
  await tap('CC_nodeKey1');
  await wait(2);
  await walk('right', 'CC_nodeDoorEnd');
  await drag('CC_nodeWing2', { x: 0, y: 150 }, 'CC_nodeLock');
};

export const loseOnWings: Play = async ({ drag, hero, wait }) => {
  await drag('CC_nodeWing2', { x: -460, y: -20 });
  await wait(1);
  await drag('CC_nodeWing1', hero);
};

/** With both wings wasted he says that only a startOver helps. */
export const winAfterWastingTheWings: Play = async (player) => {
  const { drag, until, sees, startOver } = player;
  await drag('CC_nodeWing1', { x: 0, y: 20 });
  await drag('CC_nodeWing2', { x: 0, y: 20 });
  await until(() => sees('speech'), 'he speaks', 3);
  await startOver();
  await win(player);
};

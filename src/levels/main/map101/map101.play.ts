import type { Play } from '@/play/play';

export const win: Play = async ({ drag, tap, wait, walk, placeOf }) => {
  await tap('CC_nodeDoorFalse');
  await wait(0.8);
  await tap('CC_nodeMonster2');
  await tap('CC_nodeLabel');
  await wait(0.3);
  await tap('CC_nodeMonster4');
  await wait(1.5);
  await drag('CC_nodeCage', { x: 250, y: 120 });
  await walk('right', 620);
  await tap('CC_nodeGrass');
  await tap('CC_nodeMonster3');
  // The label has come along, and so has he who sits on it.
  await drag('CC_nodeLv', { x: placeOf('CC_nodeLv').x, y: 100 });
  await tap('CC_nodeMonster1');
};

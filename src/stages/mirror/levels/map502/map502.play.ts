import type { Play } from '@/play/play';

const DOWN = { x: 130, y: -150 };

export const win: Play = async ({ walk, drag, find }) => {
  await walk('right', () => find('CC_nodeBox').x > 330);
  await walk('left', -60);
  await drag('CC_nodePlatform', DOWN);
  await walk('right');
};

export const winAfterTheDoorRanOff: Play = async (player) => {
  const { walk, leap, drag, until, find, startOver } = player;
  await walk('right', -340);
  await leap('right');
  await drag('CC_nodePlatform', DOWN);
  await walk('right', 60);
  await until(() => find('CC_nodeDoorEnd').x > 600, 'the door has run out of the picture');
  await startOver();
  await win(player);
};

export const strandOnTheCrate: Play = ({ leap }) => leap('right');

export const winAfterTryingToDropTheDoorOnHim: Play = async (player) => {
  const { walk, drag, until, find } = player;
  await walk('right', 120);
  await drag('CC_nodePlatform', DOWN);
  await until(() => find('CC_nodeDoorEnd').y === 120, 'the hoist springs back');
  await win(player);
};

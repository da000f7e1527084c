import type { Play, Terms } from '@/play/play';

export const terms: Terms = { leavesTheScreen: 'The view is pulled away from him.' };

const lookRight: Play = ({ drag }) => drag({ x: 200, y: 60 }, { x: -300, y: 60 });

export const win: Play = async (player) => {
  await lookRight(player);
  await player.tap('CC_nodeSwitch');
  await player.walk('right', 'CC_nodeDoorEnd');
};

/** A second tap brings the wind back. */
export const winAtTheThirdTap: Play = async (player) => {
  const { tap, hold, wait, isOver } = player;
  await lookRight(player);
  await tap('CC_nodeSwitch');
  await tap('CC_nodeSwitch');
  await hold('right');
  await wait(8);
  if (isOver()) throw new Error('He has walked against the wind.');
  await tap('CC_nodeSwitch');
  await wait(5);
};

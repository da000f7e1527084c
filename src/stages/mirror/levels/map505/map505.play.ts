import type { Play } from '@/play/play';

export const win: Play = async ({ walk, tap, wait, until, sees }) => {
  await tap('CC_nodeStop');
  await wait(0.5);
  await tap('CC_buttonSound');
  await until(() => sees('CC_nodeDoorEnd'), 'the bell is answered');
  await walk('right');
};

/** Its picture has a place for the button. */
export const winByTakingTheButtonToTheBell: Play = async ({
  walk,
  tap,
  drag,
  wait,
  until,
  sees,
}) => {
  await tap('CC_nodeStop');
  await wait(0.5);
  await drag('CC_buttonSound', 'CC_nodeBell');
  await until(() => sees('CC_nodeDoorEnd'), 'the bell is answered');
  await walk('right');
};

export const winAfterKnockingInVain: Play = async (player) => {
  const { walk, tap, until, find } = player;
  const neighbour = find('CC_nodeRoleAngry');
  await walk('right', 80);
  for (let knock = 0; knock < 3; knock++) await tap('CC_nodeDoorKnock', 0);
  await until(() => neighbour.opacity === 255, 'the neighbour comes out');
  await until(() => neighbour.opacity === 0, 'she has gone in again');
  await walk('right', 330);
  await walk('left', 100);
  await win(player);
};

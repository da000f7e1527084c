import type { Play } from '@/play/play';

export const win: Play = async ({ tap, until, sees, find, walk }) => {
  for (let knock = 0; knock < 3; knock++) await tap('CC_nodeDoorFalse', 0);
  for (let again = 0; again < 4; again++) {
    await until(() => sees('CC_nodeGirl'), 'she looks out', 1);
    await until(() => !find('CC_nodeGirl').active, 'she has gone in again');
    await tap('CC_nodeDoorFalse');
  }
  await until(() => !sees('CC_nodeWall'), 'she has silenced the noise');
  await walk('right');
};

/** What won in the main line leaves him in the noise, which lets him go when it ends around him. */
export const winAfterMutingInVain: Play = async (player) => {
  const { tap, wait, walk, until, sees } = player;
  await walk('right', 50);
  for (const button of ['CC_buttonStop', 'CC_buttonSound', 'CC_buttonClose']) {
    await tap(button);
    await wait(0.5);
  }
  await until(() => sees('CC_nodeWall'), 'the noise goes on', 1);
  await win(player);
};

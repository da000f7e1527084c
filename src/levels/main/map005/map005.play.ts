import type { Play } from '@/play/play';

export const win: Play = async ({ tap, walk, wait, find, until }) => {
  await wait(2);
  for (const balloon of ['balloon1', 'balloon2', 'balloon3']) await tap(balloon);
  await until(() => find('CC_nodeDoorEnd').y < -118, 'the door lands');
  await walk('right');
};

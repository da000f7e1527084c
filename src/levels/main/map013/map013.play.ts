import type { Play } from '@/play/play';

export const win: Play = async ({ walk, wait, tap, find }) => {
  await walk('right', 300);
  await tap('CC_nodeDoorEnd');
  await wait(0.5);
  await walk('right', 500);
  await tap('CC_buttonStop');
  await wait(1);
  await tap(find('vGamePauseDialog').find('CC_buttonClose')!);
  await wait(1);
  await walk('right');
};

import type { Play } from '@/play/play';

export const win: Play = async ({ walk, jump, landed, wait }) => {
  await walk('right', 290);
  for (let bump = 0; bump < 3; bump++) {
    await jump();
    await landed();
    await wait(0.3);
  }
  await wait(2);
  await walk('left', 'doorLabelBody');
  await jump();
  await wait(1);
  await walk('left');
};

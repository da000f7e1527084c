import type { Play } from '@/dev/play/play';

export const win: Play = async ({ walk, jump, wait, hero, landed }) => {
  await walk('right', -20);
  while (hero.y < 420) {
    await jump();
    await wait(0.3);
  }
  await landed();
  await walk('right', 130);
  await jump();
  await wait(0.4);
  await jump();
  await walk('right');
};

import type { Play } from '@/play/play';

/** The way on is barred, so he comes back to the boards, and they don't bear him for long. */
export const win: Play = async ({ walk, jump, until, wait, hero }) => {
  await walk('right', 330);
  await walk('left', 105);
  for (let landings = 0; landings < 3; landings++) {
    await jump();
    await wait(1.3);
  }
  await until(() => hero.y < -1300, 'he is at the bottom', 6);
  await wait(0.3);
  await walk('left');
};

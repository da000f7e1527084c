import type { Play, Terms } from '@/play/play';

export const terms: Terms = {
  keysAreTheTrick: 'To jump again in the air is all there is to find.',
};

/** Two jumps and a rest: the clouds must catch him. */
export const win: Play = async ({ walk, jump, wait, until, hero, landed }) => {
  await jump();
  await wait(0.4);
  await jump();
  await wait(2);
  await until(() => hero.y > 400, 'he is in the upper picture', 1);
  await walk('right', 162);
  await jump();
  await wait(0.4);
  await jump();
  await landed();
  await walk('right');
};

import type { Play } from '@/play/play';

export const win: Play = async ({ walk, jump, leap, tap, wait }) => {
  await walk('right', -120);
  await jump();
  // The door hangs as high as it hops.
  await wait(0.8);
  await tap('CC_buttonStop');
  await wait(0.5);
  await tap('CC_buttonClose');
  await wait(0.5);
  await walk('right', -10);
  await leap('right');
};

/** Leaps at the door as if it had learnt nothing. */
export const lose: Play = async ({ walk, leap }) => {
  await walk('right', -20);
  await leap('right');
};

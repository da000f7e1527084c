import type { Play } from '@/play/play';

export const win: Play = async ({ walk, jump, leap, tap, wait }) => {
  await walk('right', -120);
  await jump();
  // At once, while the door is still on its way up.
  await wait(0.3);
  await tap('CC_buttonStop');
  await wait(0.5);
  await tap('CC_buttonClose');
  await wait(0.5);
  await walk('right', -20);
  await leap('right');
};

/** Leaps at the door as if it had learnt nothing. */
export const lose: Play = async ({ walk, leap }) => {
  await walk('right', -20);
  await leap('right');
};

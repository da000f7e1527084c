import type { Play, Terms } from '@/play/play';

export const terms: Terms = { keysAreTheTrick: 'It is all in where he jumps.' };

export const win: Play = async ({ walk, jump, leap, until, hero }) => {
  await walk('right', -40);
  await jump();
  await until(() => hero.y > 110, 'the lift has come round and carries him up');
  await leap('right');
  await walk('right');
};

export const loseRidingDown: Play = async ({ walk, leap }) => {
  await walk('right', -300);
  await leap('right');
};

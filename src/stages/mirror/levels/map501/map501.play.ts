import type { Play, Terms } from '@/play/play';

export const terms: Terms = { keysAreTheTrick: 'It is all in where he jumps.' };

export const win: Play = async ({ walk, jump, leap, until, hero }) => {
  await walk('right', -40);
  await jump();
  await until(() => hero.y > 110, 'the lift has come round and carries him up');
  await leap('right');
  await walk('right');
};

/** Stepping onto it is what anybody would do first. */
export const strandSendingItDown: Play = async ({ walk, leap, until, find, hero }) => {
  await walk('right', -215);
  await leap('right', 0.3);
  await until(() => find('CC_nodeLampDown').active, 'the lift goes down', 2);
  await leap('left', 0.6);
  await until(() => hero.x < -186, 'he is off in time', 1);
};

export const loseRidingDown: Play = async ({ walk, leap }) => {
  await walk('right', -300);
  await leap('right');
};

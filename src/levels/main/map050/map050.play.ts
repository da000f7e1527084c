import type { Play } from '@/play/play';

const switchSound: Play = async ({ tap, wait }) => {
  for (const button of ['CC_buttonStop', 'CC_buttonSound', 'CC_buttonClose']) {
    await tap(button);
    await wait(0.5);
  }
};

/** The noise stops him, and lets him go when it ends around him. */
export const win: Play = async (player) => {
  await player.walk('right', 50);
  await switchSound(player);
  await player.walk('right');
};

/** Each attempt begins with sound, also after it was switched off. */
export const winAfterARestart: Play = async (player) => {
  await switchSound(player);
  await player.restart();
  await win(player);
};

import type { Play } from '@/play/play';

export const win: Play = async ({ rub, walk }) => {
  await walk('right', 420);
  await rub('CC_spriteCloud', 3);
  await walk('right');
};

/** The ball that is under way still comes down, but hurts nobody any more. */
export const winAfterTheFirstBall: Play = async ({ walk, rub }) => {
  await walk('right', 480);
  await rub('CC_spriteCloud', 3);
  await walk('right');
};

/** Swings of several touches don't add up. */
export const loseAfterHalfAShake: Play = async ({ rub, wait, walk }) => {
  await walk('right', 420);
  for (let i = 0; i < 3; i++) {
    await rub('CC_spriteCloud', 1);
    await wait(0.4);
  }
  await walk('right');
};

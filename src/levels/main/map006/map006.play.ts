/*
 * Jumps at each block as many times as its digit, 5, 2 and 1, then types those digits in.
 */
import type { Play } from '@/play/play';

export const win: Play = async ({ walk, jump, landed, wait, tap }) => {
  for (const [block, coins] of [5, 2, 1].entries()) {
    await walk('right', `password${block + 1}`);
    for (let coin = 0; coin < coins; coin++) {
      await jump();
      await landed();
    }
  }
  await tap('keypad');
  await wait(0.6);
  for (const digit of [5, 2, 1]) await tap(`CC_node${digit}`);
};

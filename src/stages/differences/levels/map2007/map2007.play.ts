import type { Play } from '@/play/play';

const winIn =
  (n: 1 | 2): Play =>
  async ({ tap, wait, find }) => {
    const cards = find(`CC_nodeCardArr${n}`).children;
    await tap(cards[0]);
    for (const place of [1, 4, 6]) {
      await tap(cards[place]);
      await wait(0.8);
      await tap(cards[place]);
    }
  };

export const win = winIn(1);
export const winAtTheRight = winIn(2);

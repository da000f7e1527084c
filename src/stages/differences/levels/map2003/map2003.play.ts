import type { Play } from '@/play/play';

const winIn =
  (n: 1 | 2): Play =>
  async ({ tap }) => {
    for (const box of [4, 1, 3]) await tap(`CC_nodeBox${box}_${n}`);
    await tap(`CC_nodeBook${n}`);
  };

export const win = winIn(1);
export const winAtTheRight = winIn(2);

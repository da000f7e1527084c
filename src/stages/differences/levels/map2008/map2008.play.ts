import type { Play } from '@/play/play';

const winIn =
  (n: 1 | 2): Play =>
  async ({ tap, drag, wait }) => {
    await tap(`CC_nodeProp${n}_1`);
    await tap(`CC_nodeTea${n}_1`);
    await drag(`CC_nodeTea${n}_2`, `CC_nodeRect${n}_2`);
    await wait(2);
    await tap(n === 1 ? 'CC_nodeChe1' : 'CC_nodeGap2');
  };

export const win = winIn(1);
export const winAtTheRight = winIn(2);

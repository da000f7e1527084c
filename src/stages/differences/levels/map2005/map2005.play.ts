import type { Play } from '@/play/play';

const winIn =
  (n: 1 | 2): Play =>
  async ({ tap, drag, wait }) => {
    await tap(`CC_nodeHua${n}`);
    await drag(`CC_nodeHua${n}`, `CC_nodeHuaKuang${n}`);
    await wait(0.8);
    await tap(`CC_nodeBoy${n}`);
    await tap(`CC_nodeShuiTong${n}`);
    await wait(1.3);
    await tap('CC_nodeShuiTong2');
  };

export const win = winIn(1);
export const winAtTheRight = winIn(2);

export const strandByTheFirstBucket: Play = async ({ tap, wait }) => {
  await tap('CC_nodeShuiTong1');
  await wait(2);
};

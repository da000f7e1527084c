import type { Play } from '@/play/play';

const winIn =
  (n: 1 | 2): Play =>
  async ({ tap, drag, rub, touch, wait }) => {
    await tap(`CC_nodeYun${n}_1`);
    await rub(`CC_nodeFireRoot${n}_1`);
    await drag(`CC_nodeFireRoot${n}_1`, `CC_nodeFW${n}_1`, `CC_nodeBoy${n}`);
    await wait(2.2);
    await tap(`CC_nodeFW${n}_1`);
    const finger = await touch(`CC_nodeYun${n}_1`);
    await finger.moveBy(166, 0);
    await finger.lift();
    await wait(2);
    await tap(`CC_nodeFireRoot${n}_1`);
    // The right hive has no bees left.
    await tap('CC_nodeFW1_1');
    await wait(3.1);
    await tap(`CC_nodeBoy${n}`);
  };

export const win = winIn(1);
export const winAtTheRight = winIn(2);

export const strandByPokingTheHive: Play = async ({ tap, wait }) => {
  await tap('CC_nodeFW1_1');
  await wait(3);
};

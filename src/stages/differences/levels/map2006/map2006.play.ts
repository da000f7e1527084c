import type { Play, Terms } from '@/play/play';

export const terms: Terms = { chance: 'Where the wheel stops and where its gift lands.' };

const winIn =
  (n: 1 | 2): Play =>
  async ({ tap, drag, wait, until, sees, findAll }) => {
    await tap(`CC_nodeProp${n}`);
    await drag(`CC_nodeWheelItemKey${n}`, `CC_nodeWheelItemGift${n}`);
    await tap(`CC_nodeWheelTriggerBox${n}`);
    await until(() => sees('gift'), 'the wheel gives its gift');
    await wait(2);
    await tap(findAll('gift')[n - 1]);
    await drag(`CC_nodeWheelItemGift${n}`, `CC_nodeWheelTriggerBox${n}`);
    await wait(0.4);
    await tap(`CC_nodeWheelTriggerBox${n}`);
    await wait(0.7);
    await tap(`CC_nodeCha${n}`);
  };

export const win = winIn(1);
export const winAtTheRight = winIn(2);

export const strandWithoutTheGift: Play = async ({ drag }) => {
  await drag('CC_nodeWheelItemGift1', 'CC_nodeWheelTriggerBox1');
};

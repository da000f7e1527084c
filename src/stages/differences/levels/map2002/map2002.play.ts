import type { Play } from '@/play/play';

const winIn =
  (n: 1 | 2): Play =>
  async ({ tap, drag, touch, wait, until, sees }) => {
    await tap(`CC_nodeStar${n}`);
    await drag(`CC_nodeHu${n}`, `CC_nodeBoy${n}`);
    const finger = await touch(`CC_nodeBox${n}`);
    await finger.moveBy(0, 220);
    await finger.lift();
    await until(() => sees(`CC_nodeBoxProp${n}`), 'the box breaks');
    await tap(`CC_nodeBoxProp${n}`);
    await wait(4.5);
    await tap(`CC_nodeProp${n}`);
  };

export const win = winIn(1);
export const winAtTheRight = winIn(2);

export const strandByPullingThePlant: Play = async ({ drag }) => {
  await drag('CC_nodeProp1', 'CC_nodeMoon1');
};

/*
 * Lays out a long desert floor with a pit close to the walker and a loose door beyond it, which
 * the level sets running to the right. Ground and palms go on far past the first picture because
 * the camera follows the chase.
 */
import { CardView, Ground, Plant, Prop, Retort } from '@/level/kit';
import { FLOOR, Hint, LineStage, LooseExit, Walker } from '@/stages/line/kit';

/** Farther than the camera ever looks. */
const END = 2400;
/** Far enough from the hero for a quick second stroke. */
const PIT = { from: -180, to: -20 };

/**
 * CC_nodeTriggerPos at x 60 is where the hero startles the door. It lies 80 past the pit, so he
 * must have crossed that first, and 190 short of the door at 250.
 */
export const map3013 = (
  <LineStage name="map3013" title="这个门有点怪" place="desert" cat={[-490, FLOOR]}>
    <Ground to={PIT.from} y={FLOOR} />
    <Ground name="CC_nodeGroud" from={PIT.to} to={END} y={FLOOR} />
    {[90, 640, 1010, 1420].map((x) => (
      <Plant
        kind="palm"
        x={x}
        y={FLOOR}
        retort={['早上它还在我左边呢……', '我就是棵树，别问了！']}
      />
    ))}
    <Prop picture="little03" x={470} y={FLOOR} />
    <Prop picture="little03" x={860} y={FLOOR} />
    <Prop picture="2d/map3013/footprints" x={140} y={FLOOR - 22} />
    <node name="CC_nodeTriggerPos" x={60} />
    <LooseExit x={250}>
      <Retort line={['我就是扇普通的门~', '看什么？我又没长脚！', '咳，脚印不是我的！']} />
    </LooseExit>
    <Walker x={-440} />
    <CardView above={130} />
    <Hint
      first={[
        [-226, -176],
        [26, -176],
      ]}
      second={[
        [370, -70],
        [370, -174],
        [490, -174],
        [384, -70],
      ]}
    />
  </LineStage>
);

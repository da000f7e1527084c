import { ref, Sprite } from '@/engine';
import { Darkness } from '@/level/kit/dark';
import { Furniture } from '@/level/kit/rooms';
import { GROUND_Y } from '@/level/measures';
import { Bedtime } from './Bedtime';

/** Pixels from the middle of the bed to where he stands when he has got up. */
const BEDSIDE = 160;

/**
 * A bed to sleep in, with the night that belongs to it: `nodeBed = bind(Bedtime)`. Its head is to the left, and he
 * gets out towards the middle of the screen.
 */
export const Bed = ({ x }: { x: number }) => (
  <>
    <node name="CC_nodeBed" x={x} y={GROUND_Y}>
      <Furniture name="CC_nodeBedBack" kind="bed" y={0} />
      <node name="CC_nodeBedBackArea" width={120} height={64} anchorY={0} />
      <node name="CC_nodeRoleBedParent" x={-38} y={50} />
      <node name="CC_nodeQuiltSmall" x={32} y={22} anchorY={0} active={false}>
        <Sprite path="2d/game/bed/quilt" />
      </node>
      <Bedtime
        area={ref('CC_nodeBedBackArea')}
        mattress={ref('CC_nodeRoleBedParent')}
        quilt={ref('CC_nodeQuiltSmall')}
        sign={ref('CC_nodeSleep')}
        bedside={x - Math.sign(x) * BEDSIDE}
      />
    </node>
    <Darkness name="CC_nodeNight" depth={115} />
    <node
      name="CC_nodeSleep"
      x={x - 50}
      y={GROUND_Y + 135}
      width={96}
      height={80}
      anchorX={0}
      anchorY={0}
      zIndex={41}
      active={false}
    >
      <Sprite path="2d/game/effect/sleep" />
    </node>
  </>
);

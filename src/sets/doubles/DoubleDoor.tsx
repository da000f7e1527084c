import { ref, Skeleton } from '@/engine';
import { Figure } from '@/level/kit/things/Figure';
import { GROUND_Y } from '@/level/measures';
import { Doubles } from './Doubles';

/** Pixels from the door to where a double lands. */
const DOORSTEP = 80;

/** A blue door full of the hero's doubles: `bind(Doubles)`. `CC_node1` is what they are made after. */
export const DoubleDoor = ({ x }: { x: number }) => (
  <>
    <node name="CC_nodeMenBegin" x={x} y={GROUND_Y} width={110} height={138} anchorY={0}>
      <node name="CC_nodeMenSpineBegin">
        <Skeleton path="skeleton/menBlue" animation="idle" />
      </node>
      <Doubles leaf={ref('CC_nodeMenSpineBegin')} template={ref('CC_node1')} />
    </node>
    <node
      name="CC_node1"
      x={x + DOORSTEP}
      y={GROUND_Y}
      width={66}
      height={88}
      anchorY={0}
      active={false}
    >
      <Figure who="quibbet" y={0} />
    </node>
  </>
);

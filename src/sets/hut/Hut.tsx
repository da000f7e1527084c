import { BoxCollider, type PrefabChild, RigidBody, Skeleton, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameDoor } from '@/level/components/GameDoor';
import { FADED } from '@/level/kit/doors/EntryDoor';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';

/** Width between its doors, and height of its roof above the ground. */
const HUT = { width: 260, height: 126 };

/** The thief's hut, cut open, in the middle of the screen. The hero has to climb over it. */
export const Hut = () => (
  <>
    <node y={GROUND_Y - 10} anchorY={0}>
      <Sprite path="2d/game/hut/house" />
      <AnswersTry />
    </node>
    <node name="CC_nodeMid" y={GROUND_Y} {...HUT} anchorY={0} group={NodeGroup.platform}>
      <RigidBody type="static" />
      <BoxCollider friction={0} />
    </node>
  </>
);

/** One of its two doors. Children are parts of the leaf. */
export const SideDoor = ({
  side,
  children,
}: {
  side: 'Left' | 'Right';
  children?: PrefabChild;
}) => {
  const out = side === 'Left' ? -1 : 1;
  return (
    <node
      name={`CC_nodeTouch${side}`}
      x={(out * HUT.width) / 2}
      y={GROUND_Y + 57}
      width={110}
      height={130}
    >
      <AnswersTry />
      <node name="leaf" x={out * -4} y={-6} anchorX={0} scaleX={out}>
        <Sprite path="2d/game/hut/houseDoor" />
        {children}
      </node>
    </node>
  );
};

/** The door that stands alone behind the hut. */
export const BackDoor = ({ x }: { x: number }) => (
  <node name="CC_nodeDoorFalse" x={x} y={GROUND_Y} width={104} height={138} anchorY={0}>
    <node name="CC_nodeMenSpine" color={FADED} width={104} height={138} anchorY={0}>
      <Skeleton path="skeleton/men" animation="idle" />
      <GameDoor />
      <AnswersTry />
    </node>
  </node>
);

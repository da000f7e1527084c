import { BoxCollider, type PrefabChild, RigidBody, ref, Skeleton, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameDoor } from '@/level/components/GameDoor';
import {
  AnswersTry,
  FADED,
  GROUND_Y,
  Ground,
  Hero,
  Key,
  Level,
  LockedExit,
  Plant,
  SpeechBubble,
  Title,
} from '@/level/kit';
import { SwingDoor } from './SwingDoor';

/** Width between the doors of the hut, and height of its roof above the ground. */
const HUT = { width: 260, height: 126 };
/** So near to the hut that whoever leaves it on the left is gone. */
const ESCAPE_X = -275;
const KEY_X = 208;

const SideDoor = ({ side }: { side: 'Left' | 'Right' }) => {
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
        <Sprite path="2d/map037/houseDoor" />
        <SwingDoor runner={ref('CC_nodeMonster')} />
      </node>
    </node>
  );
};

/** He runs through it, the hero climbs over it. */
const Hut = ({ children }: { children?: PrefabChild }) => (
  <>
    <node y={GROUND_Y - 10} anchorY={0}>
      <Sprite path="2d/map037/house" />
    </node>
    <node
      name="CC_nodeMid"
      y={GROUND_Y}
      width={HUT.width}
      height={HUT.height}
      anchorY={0}
      group={NodeGroup.platform}
    >
      <RigidBody type="static" />
      <BoxCollider friction={0} />
    </node>
    {children}
  </>
);

const Thief = () => (
  <node name="CC_nodeMonster" x={-50} y={-70} scaleX={-1} width={70} height={70}>
    <node y={-35} scaleX={-0.95} scaleY={0.95}>
      <Skeleton path="skeleton/thief" animation="idle" />
    </node>
  </node>
);

export const map037 = (
  <Level name="map037" entry={false} place="night">
    <Title name="LabelDesc" text="抓住小偷" y={170} />
    <Ground />
    <Plant kind="little05" x={300} />
    <LockedExit x={400} />
    <node name="CC_nodeDoorFalse" x={ESCAPE_X} y={GROUND_Y} width={104} height={138} anchorY={0}>
      <node name="CC_nodeMenSpine" color={FADED} width={104} height={138} anchorY={0}>
        <Skeleton path="skeleton/men" animation="idle" />
        <GameDoor />
      </node>
    </node>
    <Hut>
      <Thief />
      <Key x={KEY_X} y={-88} />
      <SideDoor side="Left" />
      <SideDoor side="Right" />
    </Hut>
    <node name="CC_nodePos1" x={-250} />
    <SpeechBubble x={ESCAPE_X + 10} y={20} />
    <SpeechBubble name="CC_nodeTaunt" x={KEY_X + 10} y={-22} text={'有本事\n翻过来呀！'} />
    <Hero x={-420} />
    <node name="CC_nodeKeyParent1" />
  </Level>
);

import { BoxCollider, RigidBody, ref } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameDragBody } from '@/level/components/GameDragBody';
import {
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  SpeechBubble,
  WithinReach,
} from '@/level/kit';
import { HandLooks, HeartLook, LAVA, Lava } from '@/sets/hand';

/** The hero stands on the palm; the fingers reach up behind him. */
const HAND = { x: -290, height: 68, fingers: 82 };

export const map029 = (
  <Level name="map029" title="得心应手" place="cave">
    <Lava />
    <Ground to={-LAVA} />
    <Ground name="groud1" from={LAVA} />
    <ExitDoor x={320} />
    <node
      name="CC_nodeHand"
      x={HAND.x}
      y={GROUND_Y + HAND.height}
      width={170}
      height={HAND.height + HAND.fingers}
      anchorY={HAND.height / (HAND.height + HAND.fingers)}
      group={NodeGroup.platform}
    >
      <RigidBody type="static" />
      <BoxCollider width={124} height={40} offsetY={-20} friction={0.8} />
      <HandLooks y={-HAND.height} />
      <WithinReach />
    </node>
    <SpeechBubble x={HAND.x} y={GROUND_Y + 140} text="没心情……" />
    <Hero x={-415} />
    <node name="CC_nodeHeart" y={40} width={90} height={90}>
      <RigidBody type="static" />
      <HeartLook />
      <GameDragBody />
      <WithinReach />
    </node>
    <LastWord
      line="牵了手，就是好朋友！"
      by={ref('CC_nodeDoorEnd')}
      how={{ at: { x: 0, y: 108 } }}
    />
  </Level>
);

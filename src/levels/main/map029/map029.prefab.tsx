import { BoxCollider, color, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameDragBody } from '@/level/components/GameDragBody';
import {
  Deadly,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  SpeechBubble,
  WithinReach,
} from '@/level/kit';

/** The lava reaches so far to both sides of the middle. */
const LAVA = 190;
/** The hero stands on the palm; the fingers reach up behind him. */
const HAND = { x: -290, height: 68, fingers: 82 };

const HandLook = ({ name, picture, shown }: { name: string; picture: string; shown: boolean }) => (
  <node name={name} y={-HAND.height} anchorY={0} opacity={shown ? 255 : 0}>
    <Sprite path={`2d/map029/${picture}`} />
  </node>
);

const Lava = () => (
  <node name="lava" y={GROUND_Y - 26} width={420} height={120} anchorY={1}>
    <Sprite path="2d/game/ground/lava128" type="tiled" />
    <node y={-118} width={420} height={160} anchorY={1} color={color('#d9482f')}>
      <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
    </node>
  </node>
);

export const map029 = (
  <Level name="map029" title="得心应手" place="cave">
    <Lava />
    <Deadly harm="burn" y={GROUND_Y - 90} width={2 * LAVA} height={60} />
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
      <HandLook name="CC_nodeHandTired" picture="handTired" shown />
      <HandLook name="CC_nodeHandGlad" picture="hand" shown={false} />
      <WithinReach />
    </node>
    <SpeechBubble x={HAND.x} y={GROUND_Y + 140} text="没心情……" />
    <Hero x={-415} />
    <node name="CC_nodeHeart" y={40} width={90} height={90}>
      <RigidBody type="static" />
      <node>
        <Sprite path="2d/map029/heart" />
        <Lively breathe={0.08} bob={6} period={1} />
      </node>
      <GameDragBody />
      <WithinReach />
    </node>
  </Level>
);

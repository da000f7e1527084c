import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { ExitDoor, Figure, GROUND_Y, Ground, Hero, Level, SpeechBubble, Title } from '@/level/kit';

/** The crossing begins and ends here, in pieces of 128 px. */
const KERB = { left: -336, right: 304 };
const STRIPES = 128;

const Crossing = ({ x }: { x: number }) => (
  <node
    name="crossing"
    x={x}
    y={GROUND_Y}
    width={STRIPES}
    height={90}
    anchorY={1}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    <Sprite path="2d/map030/crossing" />
  </node>
);

const Lamp = ({ name, picture, y }: { name: string; picture: string; y: number }) => (
  <node name={name} y={y}>
    <Sprite path={`2d/map030/${picture}`} />
  </node>
);

export const map030 = (
  <Level name="map030" place="city">
    <Title text="遵守规则" x={-60} />
    <node name="CC_nodeSignal" x={150} y={170}>
      <node name="bg">
        <Sprite path="2d/map030/signal" />
      </node>
      <Lamp name="CC_nodeSignalRed" picture="lampRed" y={36} />
      <Lamp name="CC_nodeSignalWhite" picture="lampWhite" y={-27} />
      <Lamp name="CC_nodeSignalGreen" picture="lampGreen" y={-90} />
    </node>
    <node name="CC_nodeGrouds">
      <Ground to={KERB.left} />
      {[0, 1, 2, 3, 4].map((i) => (
        <Crossing x={KERB.left + (i + 0.5) * STRIPES} />
      ))}
    </node>
    <Ground name="CC_nodeEndGroud" from={KERB.right} />
    <ExitDoor x={380} />
    <Figure who="guard" x={468} facesLeft />
    <SpeechBubble x={430} y={-22} text={'红灯停\n绿灯行！'} after={0.8} side="right" />
    <Hero x={-420} />
  </Level>
);

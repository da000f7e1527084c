import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameDrag } from '@/level/components/GameDrag';
import {
  DEPTH,
  EntryDoor,
  ExitDoor,
  FAR,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  Pit,
  Title,
} from '@/level/kit';

/** The road is wider than one green is long. */
const KERB = { left: -320, right: 256 };

const Road = () => (
  <node
    name="road"
    x={KERB.left}
    y={GROUND_Y}
    width={KERB.right - KERB.left}
    height={DEPTH}
    anchorX={0}
    anchorY={1}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    <Sprite path="2d/map030/crossing" type="tiled" />
  </node>
);

/** Of all places it hangs here. The lamps just glimmer through. */
const Smog = () => (
  <node name="smog" y={-24} width={250} height={220}>
    <node>
      <Sprite path="2d/map030/smog" />
      <Lively breathe={0.015} bob={3} period={3.5} />
    </node>
    <GameDrag />
  </node>
);

const Lamp = ({ name, picture, y }: { name: string; picture: string; y: number }) => (
  <node name={name} y={y}>
    <Sprite path={`2d/map030/${picture}`} />
  </node>
);

export const map030 = (
  <Level name="map030" entry={false} place="city">
    <Title text="遵守规则" x={-170} />
    <Pit from={-FAR} to={KERB.right} />
    <node name="CC_nodeSignal" x={110} y={170}>
      <node name="bg">
        <Sprite path="2d/map030/signal" />
      </node>
      <Lamp name="CC_nodeSignalRed" picture="lampRed" y={36} />
      <Lamp name="CC_nodeSignalWhite" picture="lampWhite" y={-27} />
      <Lamp name="CC_nodeSignalGreen" picture="lampGreen" y={-90} />
      <Smog />
    </node>
    <node name="CC_nodeGrouds">
      <Ground to={KERB.left} />
      <EntryDoor x={-462} />
      <Road />
    </node>
    <Ground name="CC_nodeEndGroud" from={KERB.right} />
    <ExitDoor x={430} />
    <Figure name="CC_nodeGuard" who="guard" x={315} facesLeft />
    <Hero x={-390} />
  </Level>
);

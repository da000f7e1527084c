import { BoxCollider, RigidBody, Sprite } from '@/engine';
import {
  AnswersTry,
  Cat,
  Deadly,
  ExitDoor,
  FAR,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Prop,
  Retort,
  Title,
} from '@/level/kit';
import { Flame } from '@/level/kit/fire';

/** Its left end spares the post, and nobody else; `y` is that of the tips of its spikes. */
const CEILING = { from: -400, y: 215, spikes: 38 };
const WIDTH = FAR - CEILING.from;

const Ceiling = () => (
  <>
    <node
      name="CC_nodeGroudTop"
      x={CEILING.from}
      y={CEILING.y + CEILING.spikes}
      width={WIDTH}
      height={720}
      anchorX={0}
      anchorY={0}
    >
      <RigidBody type="static" />
      <BoxCollider friction={0} />
      <Sprite path="2d/map040/ceiling" type="tiled" />
      <Title text="跑起来！" x={-CEILING.from} y={40} />
    </node>
    <Deadly
      name="CC_nodeDead"
      harm="crush"
      x={CEILING.from + WIDTH / 2}
      y={CEILING.y + 20}
      width={WIDTH}
      height={40}
    >
      <Sprite path="2d/map040/spikesDown" type="tiled" />
    </Deadly>
  </>
);

/** Higher than the hero and the exit. Its box ends where the spikes begin; its picture reaches up between them. */
const Post = () => (
  <node name="CC_nodeDoorHold" x={-460} y={GROUND_Y} width={96} height={152} anchorY={0}>
    <Picture path="2d/map040/prop" y={-6} anchorY={0} />
  </node>
);

const Torch = ({ x }: { x: number }) => (
  <node x={x} y={-45} width={60} height={120}>
    <Flame y={26} scale={0.6} />
    <Picture path="2d/map040/torch" />
    <AnswersTry />
    <Retort line={'我抖？是上面\n在往下掉！'} />
  </node>
);

export const map040 = (
  <Level name="map040" place="cave" cat={false} entry={-360}>
    <Torch x={-130} />
    <Torch x={130} />
    <Ground name="CC_nodeGroud" />
    <Prop picture="2d/map040/bones" x={300}>
      <Retort line={'我当年跑得\n比你还快……'} />
      <LastWord line={'原来……\n走着就行？！'} how={{ toThe: 'left' }} />
    </Prop>
    <ExitDoor x={440} />
    <Cat x={-470} />
    <Post />
    <Hero x={-300} />
    <Ceiling />
  </Level>
);

import { BoxCollider, Label, Mask, type PrefabChild, RigidBody, ref, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import {
  AnswersTry,
  CardView,
  Cat,
  ExitDoor,
  Figure,
  FromAbove,
  Ground,
  Hero,
  Level,
  Picture,
  Pit,
  Prop,
  Retort,
  Sea,
  Title,
  Trigger,
  Waves,
} from '@/level/kit';
import { GORGE } from './layout';
import { Thirst } from './map145.aside';
import { Rain } from './Rain';
import { RiddenCloud } from './RiddenCloud';

const { from, to, top, sea, bed } = GORGE;
const SPAN = { x: (from + to) / 2, width: to - from };
const LOTUS = to - 80;
const SPOTS = [-130, 40, 200];
const RACK = { x: -400, top: top + 141 };

/** Height of the planks in the bridge's pictures, as a share. */
const PLANKS = 78 / 130;

const Bridge = () => (
  <node name="CC_nodeBridge" {...SPAN} y={top} height={24} anchorY={1} group={NodeGroup.platform}>
    <RigidBody type="static" gravityScale={3} fixedRotation />
    <BoxCollider friction={0.6} />
    <AnswersTry />
    <Picture name="CC_nodeBridgeSprite" path="2d/map145/bridge" anchorY={PLANKS} />
    <Picture
      name="CC_nodeBridgeBroken"
      path="2d/map145/bridgeBroken"
      anchorY={PLANKS}
      opacity={0}
    />
    <Picture name="CC_nodeBridgeFix" path="2d/map145/bridgeGlue" anchorY={PLANKS} active={false} />
  </node>
);

/** To stand on, and to jump onto from below. */
const Foothold = (props: {
  name: string;
  x: number;
  y: number;
  width: number;
  children: PrefabChild;
}) => (
  <node
    name={props.name}
    x={props.x}
    y={props.y}
    width={props.width}
    height={20}
    anchorY={1}
    active={false}
  >
    <RigidBody type="kinematic" />
    <BoxCollider friction={0.6} />
    <FromAbove />
    {props.children}
  </node>
);

const Cloud = () => (
  <node name="CC_nodeCloud" width={150} height={130} anchorY={0.3}>
    <RiddenCloud
      rider={ref('CC_nodeCloudSpine')}
      white={ref('spriteCloud')}
      dark={ref('rainCloud')}
    />
    <node>
      <Figure
        name="CC_nodeCloudSpine"
        who="monster"
        y={12}
        scale={0.75}
        animation="shafa_idle"
        facesLeft
      />
      <Picture name="spriteCloud" path="2d/game/bg/cloud1" />
      <Picture name="rainCloud" path="2d/game/bg/cloudDark" active={false} opacity={0}>
        <node name="CC_nodeWaterMaker" y={-20} width={130} height={190} anchorY={0.42}>
          <Rain layer={ref('drops')} target={ref('CC_nodeGroudUp')} />
        </node>
      </Picture>
    </node>
  </node>
);

export const map145 = (
  <Level name="map145" place="sunset" entry={false} cat={false}>
    <Title text="断桥危险！" x={10} y={238} />
    <Pit from={from} to={to} y={top - 30} />
    <node name="drops" />
    <Prop name="CC_nodeBud" picture="2d/map145/bud" x={LOTUS} y={bed} />
    <node name="CC_nodeWave1" {...SPAN} y={bed + 26} height={60} anchorY={1} active={false}>
      <Mask />
      <node width={SPAN.width + 64} height={400} anchorY={1}>
        <Sprite path="2d/game/ground/waterNear" type="tiled" />
        <Waves />
      </node>
    </node>
    <Foothold name="CC_nodeGroudUp" x={LOTUS} y={bed - 10} width={146}>
      <Picture path="2d/map145/lotus" y={12} anchorY={1} />
    </Foothold>
    <Bridge />
    <Sea y={sea} sharks={[-125, 25, 175]} />
    <Foothold name="CC_nodeWaterFreeze" {...SPAN} y={sea}>
      <Picture name="CC_nodeFins" path="2d/map145/gluedFins" y={28} anchorY={1} />
      <Picture path="2d/map145/seaGlued" y={28} anchorY={1} />
    </Foothold>
    <node name="CC_nodeWaterCenter" {...SPAN} y={sea + 15} height={170} anchorY={1} />
    <Ground from={from - 20} to={to + 20} y={bed} place="underwater" flush />
    <Ground to={from} y={top} depth={500} />
    <Ground from={to} y={top} depth={500} />
    <Trigger name="onTheBridge" x={SPAN.x} y={top} width={SPAN.width - 160} height={10} count={1} />
    <Prop picture="2d/map145/drain" x={to + 42} y={bed + 4} />
    <Prop name="CC_nodeBreakGround" picture="2d/map145/crack" x={to + 42} y={bed + 4}>
      <Retort line={'石头后面\n咕噜咕噜响'} by={ref('CC_nodeRole')} />
    </Prop>
    <Prop picture="2d/map145/rack" x={RACK.x} y={top} />
    <Cat x={-305} y={top} />
    <ExitDoor x={450} y={top} />
    <node name="CC_nodeMonsterBed" x={to + 50} y={top} />
    <Hero x={-400} y={top} />
    <node name="CC_nodeCloudParent">
      {SPOTS.map((x, i) => (
        <node x={x} y={i === 1 ? 95 : 110}>
          {i === 2 && <Cloud />}
        </node>
      ))}
    </node>
    <Picture name="CC_nodeHammer" path="2d/map145/hammer" x={RACK.x - 45} y={RACK.top + 42} />
    <node name="CC_nodeGlue" x={RACK.x + 50} y={RACK.top + 43} scale={0.92}>
      <Sprite path="2d/map145/glue" />
      <node y={-17}>
        <Label text="胶水" fontSize={24} />
      </node>
    </node>
    <Thirst />
    {/* He, and the sea below. */}
    <CardView above={40} width={700} />
  </Level>
);

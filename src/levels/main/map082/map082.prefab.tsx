import { BoxCollider, Mask, RigidBody, ref, Skeleton } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  Cat,
  ExitDoor,
  FADED,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Picture,
  Prop,
  Retort,
  ScriptDoor,
  Trigger,
} from '@/level/kit';
import { Illusions } from './map082.aside';
import { Scratching } from './Scratching';

const DOORS = { entry: -440, first: -130, cloth: 120, painted: 370 };
/** The picture of a hat. */
const HAT = { x: 215, y: 85 };
/** The places of the paint that count, from the foot of the door. */
const BOXES = [-36, 0, 36].flatMap((x) => [22, 56, 90, 124].map((y) => ({ x, y })));

/** His feet show beneath the cloth. He harms nobody until he runs. */
const Monster = () => (
  <node name="CC_nodeMonster" x={DOORS.cloth} y={GROUND_Y} width={70} height={88} anchorY={0}>
    <RigidBody type="static" enabled={false} />
    <BoxCollider width={56} height={70} offsetY={35} sensor />
    <GameBodyMsg msgId={GameMsgIds.map2} count={1} />
    <Figure name="CC_nodeMonsterSpine" who="monster" y={0} />
  </node>
);

const Cloth = () => (
  <node name="CC_nodeDoorFalse2" x={DOORS.cloth} y={GROUND_Y} width={144} height={170} anchorY={0}>
    <node name="CC_nodeDoorFalseSpine2" y={162}>
      <Skeleton path="skeleton/blind" animation="idle" />
    </node>
    <Picture name="CC_nodeClothDoor" path="2d/map082/clothDoor" y={-80} scale={0.96} />
  </node>
);

const Paint = () => (
  <node
    name="CC_nodeDoorFalse3"
    x={DOORS.painted}
    y={GROUND_Y}
    width={170}
    height={180}
    anchorY={0}
  >
    <node name="nodeMask3">
      <Mask type="graphics" inverted enabled={false} />
      <Picture path="2d/map082/paint" y={-2} anchorY={0} />
    </node>
    <node name="nodeBoxs">
      {BOXES.map((at) => (
        <node {...at} width={24} height={24} />
      ))}
    </node>
    <Scratching nodeMask3={ref('nodeMask3')} nodeBoxs={ref('nodeBoxs')} />
  </node>
);

export const map082 = (
  <Level name="map082" title="障眼法" place="museum" entry={false} cat={false}>
    <Cat x={-260} />
    <Prop picture="2d/map082/pictureMask" x={-215} y={85} retort={'我有两张脸，\n没一张是真的'} />
    <Prop picture="2d/map082/pictureHat" {...HAT} retort={'里面没有兔子，\n也没有门'} />
    <Ground name="CC_nodeGroud" />
    <node
      name="CC_nodeDoorFalse"
      x={DOORS.entry}
      y={GROUND_Y}
      width={104}
      height={140}
      anchorY={0}
      color={FADED}
      scale={0.85}
    >
      <Skeleton path="skeleton/men" animation="idle" />
      <GameDoor />
      <AnswersTry />
      <Retort line={'我只出人，\n不进人'} />
    </node>
    <ScriptDoor name="CC_nodeDoorFalseSpine1" x={DOORS.first} />
    {/* Low, so that he can jump past. */}
    <Trigger name="CC_nodeDoorFalse1" x={DOORS.first} y={GROUND_Y + 25} width={20} height={50} />
    <Picture path="2d/map082/alcove" x={DOORS.cloth} y={GROUND_Y} anchorY={0}>
      <AnswersTry />
    </Picture>
    <ExitDoor x={DOORS.painted} />
    <Paint />
    <Prop
      name="paintPot"
      picture="2d/map082/paintPot"
      x={DOORS.painted + 102}
      retort={'小心，\n颜料还没干呢'}
    />
    <Monster />
    <Cloth />
    <Picture name="rabbit" path="2d/map082/rabbit" {...HAT} anchorY={0} active={false} />
    <Illusions />
    <Hero x={-350} />
  </Level>
);

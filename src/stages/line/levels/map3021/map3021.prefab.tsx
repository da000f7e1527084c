import { BoxCollider, CircleCollider, RigidBody, ref, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { LetPenPass } from '@/level/components/LetPenPass';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, Figure, Ground, Picture, Prop, Retort } from '@/level/kit';
import { Hint, LineStage, Walker } from '@/stages/line/kit';
import { Backboard } from './map3021.aside';

const COURT = -230;
const WALL = { from: 250, y: -10 };
/** Its ring is fixed to the wall. */
const HOOP = { x: WALL.from - 74, y: WALL.y - 24, half: 70 };

const Rim = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x}>
    <RigidBody type="static" />
    <CircleCollider radius={5} />
  </node>
);

const Sensor = ({ name, y, msgId }: { name: string; y: number; msgId: GameMsgIds }) => (
  <node name={name} y={y} width={HOOP.half} height={8}>
    <RigidBody type="static" />
    <BoxCollider sensor />
    <GameBodyMsg3 msgId={msgId} />
    <LetPenPass />
  </node>
);

const Hoop = () => (
  <node name="hoop" x={HOOP.x} y={HOOP.y}>
    <Picture name="CC_nodeNet" path="2d/map3021/hoop" y={8} anchorY={1} />
    <Rim name="nodeLeft" x={-HOOP.half} />
    <Rim name="nodeRight" x={HOOP.half} />
    <Sensor name="nodeUp" y={0} msgId={GameMsgIds.map1} />
    <Sensor name="nodeDown" y={-62} msgId={GameMsgIds.map2} />
  </node>
);

export const map3021 = (
  <LineStage name="map3021" title="后仰跳投" place="city" cat={[470, WALL.y]}>
    <node x={-390} y={COURT} width={1300} height={170} anchorY={0}>
      <Sprite path="2d/map3021/fence" type="tiled" />
    </node>
    <node
      x={WALL.from}
      y={WALL.y}
      width={800}
      height={240}
      anchorX={0}
      anchorY={1}
      group={NodeGroup.platform}
    >
      <RigidBody type="static" />
      <BoxCollider friction={0.6} />
      <Sprite path="2d/map3021/wall" type="tiled" />
    </node>
    <Ground name="CC_nodeGroud" y={COURT} />
    <Prop picture="2d/map3021/brokenBoard" x={380} y={COURT} />
    <Figure
      name="CC_nodeGuard"
      who="monster"
      animation="banzhuan_idle"
      x={-210}
      y={COURT}
      scale={1.3}
      facesLeft
    >
      <Retort line={['别戳我，我在防守！', '篮板？早碎啦，别看我']} />
    </Figure>
    <Walker x={-380} y={-170} />
    <node name="CC_nodeBall" x={-346} y={-62}>
      <RigidBody gravityScale={5} bullet angularDamping={1} />
      <CircleCollider radius={22} density={2.5} restitution={0.15} friction={0.05} />
      <Sprite path="2d/map3021/ball" />
      <AnswersTry />
      <Retort line="没篮板，扔也白扔~" by={ref('CC_nodeGuard')} />
    </node>
    <Hoop />
    <Backboard />
    <Hint
      first={[
        [284, WALL.y + 26],
        [284, 206],
        [420, WALL.y + 26],
        [284, WALL.y + 26],
      ]}
    />
  </LineStage>
);

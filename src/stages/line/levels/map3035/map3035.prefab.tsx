import { PolygonCollider, RigidBody, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, Figure, Ground, Pit, Plant, Walls } from '@/level/kit';
import { Crag, Hint, LineStage, type Point, toVec, WALKER_SHAPE, Walker } from '@/stages/line/kit';

const SAND = -140;
const PERCH = 96;
const CLEFT = { x: 50, from: 24, to: 76, y: -282 };
const BLADE: Point[] = [
  [20, 26],
  [280, 26],
  [340, 78],
  [20, 56],
];

const Swordsman = () => (
  <node name="CC_nodeMonster" x={-392} y={PERCH + 2}>
    <RigidBody bullet angularDamping={0.5} />
    <PolygonCollider points={WALKER_SHAPE} friction={0.6} />
    <PolygonCollider points={BLADE.map(toVec)} density={0.3} friction={0.6} />
    <Figure who="monster" animation="jj_idle" y={0} />
    <node x={176} y={50}>
      <Sprite path="2d/map3035/sabre" />
      <AnswersTry />
    </node>
    <GameBodyMsg msgId={GameMsgIds.map1} />
  </node>
);

export const map3035 = (
  <LineStage name="map3035" title="40米大刀" place="desert" pits={false}>
    <Pit from={CLEFT.from} to={CLEFT.to} y={SAND} />
    <Ground name="CC_nodeGroud" to={CLEFT.from} y={SAND} />
    <Ground from={CLEFT.from} to={CLEFT.to} y={CLEFT.y} flush bare />
    <Ground from={CLEFT.to} y={SAND} />
    <Plant kind="cactus" x={-170} y={SAND} />
    <Plant kind="cactus" x={470} y={SAND} scale={1.3} />
    <Crag
      stone="brown"
      points={[
        [-520, SAND],
        [-490, -20],
        [-470, PERCH - 20],
        [-450, PERCH],
        [-386, PERCH],
        [-384, PERCH - 50],
        [-400, -30],
        [-370, SAND],
      ]}
    />
    <Walls />
    <Swordsman />
    <Walker x={350} y={SAND} />
    <Hint
      first={[
        [CLEFT.x, -250],
        [CLEFT.x, 130],
      ]}
    />
  </LineStage>
);

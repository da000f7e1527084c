import { PolygonCollider, RigidBody, ref } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, Figure, Ground, Picture, Pit, Plant, Retort, Walls } from '@/level/kit';
import {
  Crag,
  Exchange,
  Hint,
  LineStage,
  type Point,
  toVec,
  WALKER_SHAPE,
  Walker,
} from '@/stages/line/kit';

const SAND = -140;
const PERCH = 66;
/** He stands with his back to it, so nothing that is put over him has a foot there. */
const ABYSS = 386;
const BLADE: Point[] = [
  [20, 26],
  [280, 26],
  [340, 78],
  [20, 56],
];
/** The seconds are counted above him. */
const UNDER_THE_COUNT = { at: { x: 0, y: 56 }, toThe: 'left' } as const;

const Swordsman = () => (
  <node name="CC_nodeMonster" x={-392} y={PERCH + 2}>
    <RigidBody bullet angularDamping={0.5} />
    <PolygonCollider points={WALKER_SHAPE} friction={0.6} />
    <PolygonCollider points={BLADE.map(toVec)} density={0.3} friction={0.6} />
    <Figure who="monster" animation="jj_idle" y={0}>
      <Retort line={['别戳！我在瞄准', '四十米，一刀的事~']} by={ref('CC_nodeMonster')} />
    </Figure>
    <Picture path="2d/map3035/sabre" x={176} y={50}>
      <AnswersTry />
      <Retort line={['嘶——快得很吧？', '这么长，买不到刀鞘']} by={ref('CC_nodeMonster')} />
    </Picture>
    <GameBodyMsg msgId={GameMsgIds.map1} />
  </node>
);

/** What has been knocked off the sabre's tip slides no farther than this. */
const Curb = () => (
  <Crag
    stone="brown"
    points={[
      [196, SAND],
      [212, SAND + 34],
      [240, SAND + 40],
      [262, SAND],
    ]}
  />
);

export const map3035 = (
  <LineStage name="map3035" title="40米大刀" place="desert" pits={false}>
    <Pit from={ABYSS} to={ABYSS + 600} y={SAND} />
    <Ground name="CC_nodeGroud" to={ABYSS} y={SAND} />
    <Plant kind="cactus" x={-170} y={SAND} />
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
    <Curb />
    <Walls />
    <Swordsman />
    <Walker x={350} y={SAND} />
    <Exchange words={[['CC_nodeMonster', '让你先跑三十九米！']]} />
    <Exchange
      bLater
      after={4}
      words={[['CC_nodeMonster', '等我歇口气再砍！', UNDER_THE_COUNT], '行，我给你数着！']}
    />
    <Hint
      first={[
        [-230, 166],
        [-40, 176],
        [-14, 160],
        [-24, 130],
        [-90, 72],
        [-230, 70],
      ]}
    />
  </LineStage>
);

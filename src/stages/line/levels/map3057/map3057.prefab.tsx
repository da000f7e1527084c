import { BoxCollider, PolygonCollider, RigidBody, ref } from '@/engine';
import { AnswersTry, Figure, Ground, Picture, Plant } from '@/level/kit';
import {
  Crag,
  Exchange,
  FLOOR,
  HIVE,
  Hint,
  Hive,
  LineStage,
  type Point,
  StopsPen,
  ToAndFro,
  toVec,
  Walker,
} from '@/stages/line/kit';
import { Tuft } from './Tuft';

const TOP = 0;
const MOUTH = -160;
const LEDGE = FLOOR + 38;
/** A line that went on behind it would lie on the hive by its length alone. */
const TREE = 228;
const ROCK: Point[] = [
  [-560, FLOOR],
  [-500, -60],
  [-424, TOP],
  [MOUTH, TOP],
  [MOUTH, -70],
  [-320, -70],
  [-350, -110],
  [-350, FLOOR],
];

export const map3057 = (
  <LineStage name="map3057" title="小心蜜蜂！" place="meadow">
    <Ground y={FLOOR} />
    <node name="cave">
      <RigidBody type="static" />
      <PolygonCollider points={ROCK.map(toVec)} friction={0.6} />
      <Picture path="2d/map3057/cave" x={MOUTH} y={TOP} anchorX={1} anchorY={1}>
        <AnswersTry />
      </Picture>
    </node>
    <Plant kind="bush" x={-370} y={TOP} />
    {[-60, 20, 75, 165].map((x) => (
      <Picture path="2d/map3057/tuft" x={x} y={FLOOR - 3} anchorY={0}>
        <Tuft mower={ref('CC_nodeHat')} />
      </Picture>
    ))}
    <node name="CC_nodeHat" x={-30} y={FLOOR}>
      <RigidBody type="static" />
      <BoxCollider width={84} height={40} offsetY={21} />
      <Figure who="mower" animation="move" y={0} facesLeft />
      <ToAndFro axis="x" from={-30} to={135} seconds={1.6} />
    </node>
    {/* It leaves no room for the pen between his head and the roof. */}
    <Crag
      points={[
        [-350, FLOOR],
        [-350, LEDGE],
        [-262, LEDGE],
        [-246, FLOOR],
      ]}
    />
    {/* It keeps a line off his shoulder, on which it would lean as a roof. */}
    <Crag
      points={[
        [-266, -66],
        [-250, -100],
        [-214, -66],
      ]}
    />
    <Plant kind="treeBig" x={TREE} y={FLOOR} />
    <StopsPen x={TREE} y={FLOOR} height={200} />
    <Walker x={-306} y={LEDGE} />
    <Hive x={360} y={FLOOR + HIVE.foot} stands angles={[120, 160]} />
    <Exchange
      bLater
      words={[
        ['CC_nodeHat', '就差一点点，够不着！'],
        ['CC_nodeBeeMaker', '割草的，你踮踮脚呀！'],
      ]}
    />
    <Hint
      first={[
        [-400, TOP + 24],
        [MOUTH + 24, TOP + 24],
        [MOUTH + 24, FLOOR + 30],
      ]}
    />
  </LineStage>
);

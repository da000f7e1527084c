import { PolylineCollider, RigidBody, ref, Sprite } from '@/engine';
import { AnswersTry, Ground, Picture, Plant, Retort, Speech } from '@/level/kit';
import {
  Exchange,
  FLOOR,
  Hint,
  HiveTree,
  LineStage,
  type Point,
  StopsPen,
  toVec,
  Walker,
} from '@/stages/line/kit';

const JAR = { bottom: FLOOR - 8, rim: FLOOR + 148 };
/** One side of the jar, from its foot up to the lip. */
const GLASS: Point[] = [
  [70, 8],
  [88, 26],
  [88, 146],
  [95, 156],
];
/** The dipper leans over his head, so that no roof fits between, and sticks out of the jar. */
const DIPPER: Point[] = [
  [-64, 16],
  [75, 230],
];
const SLANT = -33;
const BEES = 'CC_nodeBeeMaker';
export const map3058 = (
  <LineStage name="map3058" title="保护Quibbet！" place="morning">
    <Ground y={FLOOR} />
    <Plant kind="fir" x={-420} y={FLOOR} scale={1.3} />
    {/* A line that went on behind them would shut in jar and hive together. */}
    {[-420, 323].map((x) => (
      <StopsPen x={x} y={FLOOR} width={40} height={250} />
    ))}
    <Plant kind="bushBerries" x={-290} y={FLOOR} />
    <Plant kind="tulip" x={220} y={FLOOR} />
    <node name="jar" y={JAR.bottom} anchorY={0}>
      <RigidBody type="static" />
      {[-1, 1].map((side) => (
        <PolylineCollider points={GLASS.map(([x, y]) => ({ x: side * x, y }))} lineWidth={14} />
      ))}
      <Sprite path="2d/map3058/jar" />
    </node>
    <node name="dipper" y={JAR.bottom}>
      <RigidBody type="static" />
      <PolylineCollider points={DIPPER.map(toVec)} lineWidth={12} />
      <node x={DIPPER[0][0]} y={DIPPER[0][1]} angle={SLANT} anchorY={0.04}>
        <Sprite path="2d/map3058/dipper" />
        <AnswersTry />
        <Retort line={['勺子黏住了，拔不动！', '长是长，可好使啦']} by={ref('CC_nodeRole')} />
      </node>
    </node>
    <Walker x={14}>
      {/* Left of the jar: whatever is drawn over it stays in sight. */}
      <Speech offset={{ x: -112, y: 60 }} side="right" cornered />
      <AnswersTry />
      <Retort line={['别搅，甜晕了……', '我在泡澡，很明显吧？']} />
    </Walker>
    <Picture path="2d/map3058/honey" y={JAR.bottom + 40} />
    <HiveTree x={205} ground={FLOOR} side="left" angles={[180, 200]} bees={8} />
    <Exchange words={[[BEES, 'Quibbet？啥口味的？'], '那是我的大名，不是口味！']} />
    <Exchange
      bLater
      words={[
        [BEES, '勺子都备好了，开门！'],
        [BEES, '就舔一口，一小口！'],
      ]}
    />
    <Hint
      first={[
        [-112, JAR.rim + 28],
        [-20, JAR.rim + 120],
        [104, JAR.rim + 120],
        [132, JAR.rim - 10],
      ]}
    />
  </LineStage>
);

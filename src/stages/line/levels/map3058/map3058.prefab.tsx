import { PolylineCollider, RigidBody, Sprite } from '@/engine';
import { Ground, Plant } from '@/level/kit';
import { FLOOR, HIVE, Hint, Hive, LineStage, type Point, Walker } from '@/stages/line/kit';

const CLIFF = 100;
/** One side of the jar, from its foot up to the rim of the funnel. */
const GLASS: Point[] = [
  [114, 8],
  [114, 122],
  [44, 166],
  [140, 242],
];

export const map3058 = (
  <LineStage name="map3058" title="保护Quibbet！" place="morning">
    <Ground y={FLOOR} to={240} flush />
    <Ground from={220} y={CLIFF} depth={500} />
    <Plant kind="fir" x={-420} y={FLOOR} scale={1.3} />
    <Plant kind="bushBerries" x={-290} y={FLOOR} />
    <Plant kind="tulip" x={400} y={CLIFF} />
    <node name="jar" y={FLOOR - 8} anchorY={0}>
      <RigidBody type="static" />
      {[-1, 1].map((side) => (
        <PolylineCollider points={GLASS.map(([x, y]) => ({ x: side * x, y }))} lineWidth={14} />
      ))}
      <Sprite path="2d/map3058/jar" />
    </node>
    <Walker x={0} />
    <Hive x={270} y={CLIFF + HIVE.foot} stands angles={[160, 175]} bees={8} />
    <Hint
      first={[
        [-176, 62],
        [-70, 62],
        [-16, -14],
        [16, -14],
        [70, 62],
        [176, 62],
      ]}
    />
  </LineStage>
);

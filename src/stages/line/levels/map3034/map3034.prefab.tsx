import { CircleCollider, DistanceJoint, type PrefabChild, RigidBody, ref, Sprite } from '@/engine';
import { AnswersTry, ExitDoor, Ground, Plant, Spikes } from '@/level/kit';
import { Balloons, DrawingPad, Hint, LineStage, type Point, Walker } from '@/stages/line/kit';

const ROAD = -220;
const HANGS = -10;
const CAR = -310;
/** Pixels: from the middle of the car to a wheel, its radius, and how far the hubs lie below the middle of the pad. */
const AXLE = 100;
const HUB = 36;
const BELOW = 66;
const PAD = { x: 60, y: 80, width: 400, height: 200 };

/** Two mudguards with a seat between them, counted from the middle of the axle. */
const BODY: Point[] = [
  [-164, 10],
  [-140, 66],
  [-66, 66],
  [-40, 24],
  [40, 24],
  [66, 66],
  [140, 66],
  [164, 10],
];

/** It slides rather than rolls, so that it doesn't pull the car's body under. */
const Wheel = ({ number, x, children }: { number: number; x: number; children?: PrefabChild }) => (
  <node name={`CC_nodeWheel${number}`} x={x} y={ROAD + HUB}>
    <RigidBody fixedRotation linearDamping={0.8} />
    <CircleCollider radius={HUB} density={48} friction={0} />
    <node name={`CC_nodeWheelSprite${number}`}>
      <Sprite path="2d/map3034/wheel" />
      <AnswersTry />
    </node>
    {children}
  </node>
);

export const map3034 = (
  <LineStage name="map3034" title="进门就过关了！" place="autumn" cat={[-480, ROAD]}>
    <Ground name="CC_nodeGroud" y={ROAD} />
    <Spikes x={-40} y={ROAD} width={256} />
    <Plant kind="bushAutumn" x={490} y={ROAD} />
    <ExitDoor x={370} y={ROAD} />
    <node name="CC_nodeCar" x={CAR} y={ROAD + HUB + BELOW} />
    <Wheel number={1} x={CAR - AXLE}>
      <DistanceJoint connectedBody={ref('CC_nodeWheel2', RigidBody)} />
    </Wheel>
    <Wheel number={2} x={CAR + AXLE} />
    <Balloons x={CAR} y={HANGS + 84} paints={['Red']} />
    <Walker x={CAR} y={HANGS} />
    <DrawingPad {...PAD} caption="在这里画车身" />
    <node name="CC_nodeSketch" x={PAD.x} y={PAD.y - BELOW}>
      {[-AXLE, AXLE].map((x) => (
        <node x={x} opacity={130}>
          <Sprite path="2d/map3034/wheel" />
          <AnswersTry />
        </node>
      ))}
    </node>
    <Hint first={BODY.map(([x, y]): Point => [PAD.x + x, PAD.y - BELOW + y])} />
  </LineStage>
);

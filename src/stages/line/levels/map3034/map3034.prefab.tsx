import {
  BoxCollider,
  CircleCollider,
  DistanceJoint,
  PolygonCollider,
  type PrefabChild,
  RigidBody,
  ref,
} from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, Deadly, ExitDoor, Ground, Lively, Picture, Plant, Retort } from '@/level/kit';
import { Balloons, DrawingPad, Hint, LineStage, type Point, Walker } from '@/stages/line/kit';

const ROAD = -220;
const HANGS = 14;
const CAR = -310;
/** Pixels: from the middle of the car to a wheel, its radius, and how far the hubs lie below the middle of the pad. */
const AXLE = 100;
const HUB = 36;
const BELOW = 66;
/** Pixels by which the car's body is put down higher than it was drawn: it comes to rest on the wheels. */
const LIFT = 24;
const PAD = { x: 60, y: 80, width: 400, height: 200 };

/** A cart on top of both wheels, counted from the middle of the axle. */
const BODY: Point[] = [
  [-140, 104],
  [-140, 44],
  [140, 44],
  [140, 104],
];

/** They are as high as a wheel, and sting whoever sits lower. */
const SPIKES = { x: -40, count: 8, gap: 32, stings: 70 };

/** The upper half of a wheel, which carries the car along. */
const TREAD = Array.from({ length: 7 }, (_, i) => {
  const angle = (i * Math.PI) / 6;
  return { x: (HUB + 2) * Math.cos(angle), y: (HUB + 2) * Math.sin(angle) };
});

/** It slides rather than rolls, so that it doesn't pull the car's body under. */
const Wheel = ({ number, x, children }: { number: number; x: number; children?: PrefabChild }) => (
  <node name={`CC_nodeWheel${number}`} x={x} y={ROAD + HUB}>
    <RigidBody fixedRotation linearDamping={0.8} />
    <CircleCollider radius={HUB} density={48} friction={0} />
    <PolygonCollider points={TREAD} density={0} friction={0.3} />
    <Picture name={`CC_nodeWheelSprite${number}`} path="2d/map3034/wheel">
      <AnswersTry />
    </Picture>
    {children}
  </node>
);

/** It hovers as high as somebody sits on a mere board. The front of a car pushes it along. */
const Bee = () => (
  <node name="bee" x={130} y={ROAD + 108}>
    <RigidBody gravityScale={0} fixedRotation />
    <CircleCollider radius={19} density={0.05} friction={0} />
    <GameBodyMsg msgId={GameMsgIds.dead} />
    <Picture path="2d/ui/map/h35" scale={0.85}>
      <Lively sway={6} period={0.3} />
      <AnswersTry />
      <Retort line={['嗡？我就停在这儿！', '谁撞上来，\n我就蜇谁~']} />
    </Picture>
  </node>
);

export const map3034 = (
  <LineStage name="map3034" title="进门就过关了！" place="autumn" cat={[-480, ROAD]}>
    <Ground name="CC_nodeGroud" y={ROAD} />
    <Deadly
      x={SPIKES.x}
      y={ROAD + SPIKES.stings / 2}
      width={SPIKES.count * SPIKES.gap - 16}
      height={SPIKES.stings}
    />
    <node x={SPIKES.x} y={ROAD - 2}>
      {Array.from({ length: SPIKES.count }, (_, i) => (
        <Picture path="2d/map3034/spike" x={(i - (SPIKES.count - 1) / 2) * SPIKES.gap} anchorY={0}>
          <AnswersTry />
        </Picture>
      ))}
    </node>
    <Plant kind="bushAutumn" x={490} y={ROAD} />
    <ExitDoor x={370} y={ROAD}>
      {/* Whoever comes on a roof drops in. */}
      <BoxCollider width={36} height={145} offsetY={177} sensor />
    </ExitDoor>
    <Bee />
    <node name="CC_nodeCar" x={CAR} y={ROAD + HUB + BELOW + LIFT} />
    <Wheel number={1} x={CAR - AXLE}>
      <DistanceJoint connectedBody={ref('CC_nodeWheel2', RigidBody)} />
    </Wheel>
    <Wheel number={2} x={CAR + AXLE} />
    <Balloons x={CAR} y={HANGS + 84} paints={['Red']}>
      <Retort
        line={['别戳！我的车还没画呢！', '车一画好，我自己会松手~']}
        by={ref('CC_nodeRole')}
      />
    </Balloons>
    <Walker x={CAR} y={HANGS} />
    <DrawingPad {...PAD} caption="在这里画车身" />
    <node name="CC_nodeSketch" x={PAD.x} y={PAD.y - BELOW}>
      {[-AXLE, AXLE].map((x) => (
        <Picture path="2d/map3034/wheel" x={x} opacity={130}>
          <AnswersTry />
        </Picture>
      ))}
    </node>
    <Hint first={BODY.map(([x, y]): Point => [PAD.x + x, PAD.y - BELOW + y])} />
  </LineStage>
);

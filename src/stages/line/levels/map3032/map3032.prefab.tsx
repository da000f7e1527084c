import { PolygonCollider, RevoluteJoint, RigidBody, ref } from '@/engine';
import { ExitDoor, Ground, Picture, Plant, Retort, Sea } from '@/level/kit';
import { Crag, circle, Egg, Hint, LineStage, type Point, toVec, Ufo } from '@/stages/line/kit';

const PIVOT = { x: -120, y: -120 };
/** Degrees at which the lever rests, and at which it strikes its stop. */
const TILT = { rest: 11, stop: -34 };
const ISLE = -90;

/** From its pivot: a long arm with a lip for the egg, and a short one. */
const PLANK: Point[] = [
  [-300, -10],
  [-300, 46],
  [-286, 46],
  [-286, 10],
  [206, 10],
  [206, 30],
  [220, 30],
  [220, -10],
];

const Lever = () => (
  <>
    <node name="pivot" {...PIVOT}>
      <RigidBody type="static" />
    </node>
    <node name="lever" {...PIVOT} angle={TILT.rest}>
      <RigidBody />
      <PolygonCollider points={PLANK.map(toVec)} density={0.7} friction={0.8} />
      <RevoluteJoint
        connectedBody={ref('pivot', RigidBody)}
        enableLimit
        lowerAngle={TILT.stop - TILT.rest}
        upperAngle={0}
      />
      <Picture path="2d/map3032/lever" x={-40} y={16} />
    </node>
  </>
);

export const map3032 = (
  <LineStage name="map3032" title="杠杆原理" place="sea" cat={[270, ISLE + 14]}>
    <Picture path="2d/map3032/fulcrum" {...PIVOT} anchorY={0.95} />
    <Lever />
    <Sea y={-235} sharks={[-330, 60]} />
    <Crag
      stone="brown"
      points={[
        [456, ISLE - 30],
        [450, 40],
        [462, 112],
        [560, 130],
        [700, 70],
        [800, ISLE - 30],
      ]}
    />
    <Ground
      name="CC_nodeGroud"
      from={150}
      y={ISLE}
      bends={[
        [170, 24],
        [340, 0],
      ]}
    />
    <Plant
      kind="palm"
      x={220}
      y={ISLE + 14}
      retort={['别摇，椰子砸头！', '我是有根的人，\n不玩跷跷板~']}
    />
    <ExitDoor x={396} y={ISLE}>
      <Retort line={['山太高，\n让他飞过来！', '落地轻点，\n我怕磕~']} />
    </ExitDoor>
    <Ufo x={-360} y={60} />
    <Egg />
    <Hint first={circle([0, 140], 60)} />
  </LineStage>
);

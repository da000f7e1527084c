import { PolygonCollider, RigidBody } from '@/engine';
import { AnswersTry, EntryDoor, ExitDoor, Ground, Plant, Prop, Retort, Sea } from '@/level/kit';
import { Geyser } from '@/sets/geyser';
import {
  Beam,
  Crag,
  circle,
  FLOOR,
  Hint,
  LineStage,
  type Point,
  Post,
  toVec,
  Walker,
} from '@/stages/line/kit';

const SHAFT = 220;
const DECK = -66;
const BUTTON = 48;
/** Height of a stroke that lies on the button. */
const CAP = 18;
const RIM: Point[] = [
  [-44, 0],
  [-24, CAP - 3],
  [24, CAP - 3],
  [44, 0],
];

export const map3043 = (
  <LineStage name="map3043" title="奇怪的按钮" place="meadow" cat={[-466, FLOOR + 112]}>
    <Sea y={-240} sharks={[SHAFT - 20]} />
    <Post x={-380} from={FLOOR} to={96} />
    <Post x={-60} from={FLOOR} to={DECK} />
    <Post x={100} from={FLOOR} to={DECK} />
    <Geyser x={SHAFT} y={FLOOR} lift={100} width={150} />
    <Ground name="CC_nodeGroud" to={SHAFT - 75} y={FLOOR} />
    <Ground from={SHAFT + 75} y={-6} />
    <EntryDoor x={-466} y={FLOOR}>
      <Retort line={['钉死了，往前走吧', '回头路？\n没有那一关~']} />
    </EntryDoor>
    <Plant kind="bush" x={-220} y={FLOOR} />
    <Beam from={[-420, 110]} to={[-70, DECK]} />
    <Beam from={[-80, DECK]} to={[130, DECK]} />
    <Crag
      stone="brown"
      points={[
        [100, DECK],
        [104, DECK + 70],
        [126, DECK + 70],
        [130, DECK],
      ]}
    />
    <Prop name="CC_nodeSwitchUp" picture="floorButton" x={BUTTON} y={DECK}>
      {/* A line lies on it, not behind it, and a small ball rolls up its rim. */}
      <RigidBody type="static" />
      <PolygonCollider points={RIM.map(toVec)} friction={0.6} />
      {/* Room for a thumb. */}
      <node width={116} height={66} anchorY={0.3}>
        <AnswersTry />
        <Retort line={['戳我不算，\n得压在我头上~', '按我可以，\n急什么呀？']} />
      </node>
    </Prop>
    <Prop name="CC_nodeSwitchDown" picture="floorButtonDown" x={BUTTON} y={DECK} active={false} />
    <node name="CC_nodeSwitchCheckPos1" x={BUTTON} y={DECK + 2 * CAP} />
    <node name="CC_nodeSwitchCheckPos2" x={BUTTON} y={DECK + CAP / 3} />
    <ExitDoor x={410} y={-6}>
      <Retort line={['上来再敲！', '没楼梯，\n坐电梯来~']} />
    </ExitDoor>
    <Walker x={-400}>
      <AnswersTry />
      <Retort line={['你一画完，我就走！', '我走路可不等人~']} />
    </Walker>
    <Hint first={circle([-290, 134], 42)} />
  </LineStage>
);

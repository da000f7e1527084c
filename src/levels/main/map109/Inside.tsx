import {
  all,
  BoxCollider,
  CircleCollider,
  color,
  Label,
  type Node,
  RigidBody,
  rotateBy,
  Sprite,
  tweenTo,
} from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, GROUND_Y, Picture, Trigger } from '@/level/kit';

const RADIUS = 34;
/** px/s, and from where to where each of the two shells rolls. */
const ROLLING = 100;
const WAYS = [
  { from: 1010, to: 460 },
  { from: 1210, to: 650 },
];

const Wall = ({ x }: { x: number }) => (
  <node name="insideWall" x={x} width={60} height={900}>
    <RigidBody type="static" />
    <BoxCollider friction={0} />
  </node>
);

/** The tank from within. It fills the screen where the camera stands while he is at the hatch. */
export const Inside = () => (
  <node name="CC_node2" active={false}>
    <node x={640} width={4000} height={2000} color={color('#27301f')}>
      <Sprite path="2d/ui/common/singleColor" />
    </node>
    <Picture path="2d/map109/inside" x={640} />
    <node x={620} y={88} color={color('#c93c3c')}>
      <Label text="弹药库 严禁射击" fontSize={30} />
    </node>
    <node x={222} y={150} color={color('#c9efc4')}>
      <Label text="出口" fontSize={26} />
    </node>
    <Wall x={140} />
    <Wall x={1130} />
    <Trigger name="ladder" x={205} y={0} width={30} height={400} msgId={GameMsgIds.boxFall} />
    <node name="CC_nodeTankRolePos2" x={330} y={GROUND_Y} />
    <node name="CC_nodeGunnerPos" x={930} y={20} />
    {WAYS.map(({ from }, i) => (
      <Picture name={`CC_nodeBoom${i + 1}`} path="2d/map109/shell" x={from} y={GROUND_Y + RADIUS}>
        <RigidBody type="kinematic" />
        <CircleCollider radius={RADIUS} friction={0} />
        <AnswersTry />
      </Picture>
    ))}
    <Picture path="2d/map109/chute" x={1090} y={GROUND_Y} anchorX={0} anchorY={0} />
  </node>
);

/** The shells roll in anew. */
export function rollIn(shells: Node[]): void {
  for (const [i, shell] of shells.entries()) {
    const { from, to } = WAYS[i];
    const seconds = (from - to) / ROLLING;
    const degrees = (((from - to) / RADIUS) * 180) / Math.PI;
    shell.stopAllActions();
    shell.x = from;
    shell.runAction(all(tweenTo(seconds, { x: to }), rotateBy(seconds, degrees)));
  }
}

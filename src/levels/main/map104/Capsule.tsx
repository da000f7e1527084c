import {
  type Action,
  all,
  CircleCollider,
  call,
  color,
  delay,
  fadeOut,
  moveBy,
  type Node,
  on,
  quadIn,
  quadOut,
  RigidBody,
  tweenTo,
} from '@/engine';
import { NodeGroup } from '@/framework';
import { AnswersTry, GROUND_Y, hit, hopTo, Picture, setBodily } from '@/level/kit';

export const RADIUS = 29;
const OPEN_SOUND = 265;

interface CapsuleProps {
  prize: string;
  tint: string;
  x: number;
  y: number;
}

export const Capsule = ({ prize, tint, ...at }: CapsuleProps) => (
  <node name={`ball_${prize}`} {...at} width={58} height={58} group={NodeGroup.ball}>
    <RigidBody type="static" />
    <CircleCollider radius={RADIUS + 1} sensor />
    <AnswersTry />
    <Picture name="nodeWell" path="2d/map104/dome" />
    {prize === 'key' ? (
      <Picture name="prop" path="2d/game/common/key" y={4} angle={20} scale={0.68} />
    ) : (
      <Picture name="prop" path={`2d/map104/${prize}`} y={5} scale={0.82} />
    )}
    <Picture name="shell" path="2d/map104/cup" color={color(tint)} />
  </node>
);

/** Down the chute, out of the hatch, and along the floor to `x`. */
export const rollOut = (ball: Node, inside: Node, outside: Node, x: number): Action[] => [
  call(() => ball.moveInto(inside)),
  on(ball, tweenTo(0.65, { y: GROUND_Y + RADIUS }).ease(quadIn)),
  call(() => {
    ball.moveInto(outside);
    ball.runAction(tweenTo(1.2, { x, angle: -720 }).ease(quadOut));
  }),
];

export const pickUp = (ball: Node, grip: Node): Action[] => [
  call(() => setBodily(ball, false)),
  hopTo(ball, grip, { height: 0, scale: 1 / grip.worldTransform.a }),
];

export const open = (ball: Node): Action[] => [
  hit(ball, { sound: OPEN_SOUND, scale: 0.6 }),
  on(ball.find('nodeWell')!, all(moveBy(0.1, 0, 30), fadeOut(0.1))),
  delay(0.9),
  on(ball.find('shell')!, fadeOut(0.1)),
];

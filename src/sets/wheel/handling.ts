import { call, type Node, rotateTo, seq, tweenTo, type Vec2 } from '@/engine';
import { Tools } from '@/framework';

/** How lever and block answer a bump: seconds, degrees, pixels. */
const ROCKING = [
  [0.2, -7, 10],
  [0.2, 3, -4],
  [0.1, -1, 2],
  [0.05, 0, 0],
] as const;

/** The block hops from the height at which it rests, and presses the lever, to no lower angle than `deepest`. */
export function rock(
  lever: Node,
  block: Node,
  restY: number,
  pressed = () => {},
  deepest = -90,
): void {
  const [press, ...back] = ROCKING.map(([time, angle]) => rotateTo(time, Math.max(angle, deepest)));
  lever.runAction(seq(press, call(pressed), ...back));
  block.runAction(seq(...ROCKING.map(([time, , y]) => tweenTo(time, { y: restY + y }))));
}

/** The wheel's hand turns to a place of the world. */
export function pointAt(hand: Node, { x, y }: Vec2): void {
  const axle = hand.worldPosition;
  hand.angle = Tools.angle(x, y, axle.x, axle.y) + 90;
}

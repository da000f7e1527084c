import {
  type Action,
  bezierTo,
  forever,
  hide,
  later,
  meanwhile,
  type Node,
  rotateBy,
  scaleTo,
  seq,
} from '@/engine';
import { Tools } from '@/framework';

/** Seconds for each pixel sideways. */
const PACE = 0.8 / 500;
const SHRINK_TIME = 0.2;

interface Curve {
  /** Shares of the way sideways at which its two control points lie, and pixels that they lie above the start. */
  bends: [number, number];
  lift: number;
  /** Least and most. */
  seconds: [number, number];
}

/** A node flies into another, and is gone. */
const flyInto = (goal: Node, { bends, lift, seconds }: Curve): Action =>
  later(({ x, y, parent }) => {
    const to = parent!.convertToNodeSpaceAR(goal.worldPosition);
    const time = Tools.clampf(Math.abs(to.x - x) * PACE, ...seconds);
    const [first, second] = bends.map((share) => x + (to.x - x) * share);
    return [bezierTo(time, first, y + lift, second, y + lift, to.x, to.y), scaleTo(SHRINK_TIME, 0)];
  });

export const keyFlight = (keyhole: Node): Action =>
  flyInto(keyhole, { bends: [0.3, 0.6], lift: 100, seconds: [0.4, 0.8] });

/** It whirls into the hole, over the top or from below. */
export function swallowedBy(hole: Node): Action {
  const lift = Tools.random(100, 150) * Tools.randomArr([-1, 1])!;
  return seq(
    meanwhile(forever(rotateBy(1, -360))),
    flyInto(hole, { bends: [0.1, 0.2], lift, seconds: [0.8, 1] }),
    hide(),
  );
}

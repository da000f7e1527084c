import { type Action, bezierTo, later, Node, type Vec2 } from '@/engine';
import { Tools } from '@/framework';

/** Seconds for each pixel sideways. */
const PACE = 0.8 / 500;

interface Flight {
  /** Pixels above the start at which its two control points lie. */
  lift?: number;
  /** Shares of the way sideways at which they lie. */
  bends?: readonly [number, number];
  /** Least and most. */
  seconds?: readonly [number, number];
}

/** A step: somebody flies in an arc, as a key does to its lock, to a node or to a place beside him. */
export const flyTo = (
  goal: Node | Vec2,
  { lift = 100, bends = [0.3, 0.6], seconds = [0.4, 0.8] }: Flight = {},
): Action =>
  later(({ x, y, parent }) => {
    const to = goal instanceof Node ? parent!.convertToNodeSpaceAR(goal.worldPosition) : goal;
    const time = Tools.clampf(Math.abs(to.x - x) * PACE, ...seconds);
    const [first, second] = bends.map((share) => x + (to.x - x) * share);
    return bezierTo(time, first, y + lift, second, y + lift, to.x, to.y);
  });

import type { Vec2 } from '@/engine';

/** Positive when `point` lies left of the way from `a` to `b`, 0 when it lies on that line. */
const side = (a: Vec2, b: Vec2, point: Vec2) =>
  (b.x - a.x) * (point.y - a.y) - (b.y - a.y) * (point.x - a.x);

/** Whether two links cross inside both. Those that only meet, touch or run along each other don't. */
export const checkIntersection = (p1: Vec2, p2: Vec2, q1: Vec2, q2: Vec2): boolean =>
  side(q1, q2, p1) * side(q1, q2, p2) < 0 && side(p1, p2, q1) * side(p1, p2, q2) < 0;

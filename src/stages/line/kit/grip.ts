import { type Node, PolylineCollider, type Vec2 } from '@/engine';
import { PhysicLine } from './PhysicLine';

/** Share of its size at which a stroke from the pad comes into the hero's hand. */
export const IN_HAND = 0.5;

export const pointsOf = (stroke: Node): Vec2[] => stroke.getComponent(PhysicLine)!.points;

/** Where they are by now, in the world, once it has a body. */
export function placesOf(stroke: Node): Vec2[] {
  const points = stroke.getComponent(PolylineCollider)?.points ?? [];
  return points.map((point) => stroke.convertToWorldSpaceAR(point));
}

/** Whether it was drawn from left of the one x to right of the other, in a level whose camera stands still. */
export function spans(stroke: Node, from: number, to: number): boolean {
  const xs = pointsOf(stroke).map(({ x }) => x);
  return Math.min(...xs) < from && Math.max(...xs) > to;
}

/** Shrinks a stroke and puts its grip, the leftmost point or the lowest of several, at this place of its parent. */
export function takeByTheGrip(stroke: Node, at: Vec2 = { x: 0, y: 0 }): void {
  const grip = pointsOf(stroke).reduce((a, b) => ((b.x - a.x || b.y - a.y) < 0 ? b : a));
  stroke.scale = IN_HAND;
  stroke.angle = 0;
  stroke.setPosition(at.x - grip.x * IN_HAND, at.y - grip.y * IN_HAND);
}

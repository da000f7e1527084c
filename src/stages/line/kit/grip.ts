import type { Node, Vec2 } from '@/engine';
import { PhysicLine } from './PhysicLine';

/** Share of its size at which a stroke from the pad comes into the hero's hand. */
export const IN_HAND = 0.5;

export const pointsOf = (stroke: Node): Vec2[] => stroke.getComponent(PhysicLine)!.points;

/** Shrinks a stroke and puts its grip, the leftmost point or the lowest of several, at this place of its parent. */
export function takeByTheGrip(stroke: Node, at: Vec2 = { x: 0, y: 0 }): void {
  const grip = pointsOf(stroke).reduce((a, b) => ((b.x - a.x || b.y - a.y) < 0 ? b : a));
  stroke.scale = IN_HAND;
  stroke.angle = 0;
  stroke.setPosition(at.x - grip.x * IN_HAND, at.y - grip.y * IN_HAND);
}

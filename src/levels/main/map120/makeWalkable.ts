import { BoxCollider, type Node, PolygonCollider, RigidBody } from '@/engine';
import { ROD } from '@/sets/fishing';

/** He doesn't slide back down the rod. */
const GRIP = 8;
/** Pixels by which the ramp lies below the rod: he meets a slope with the corner of his body, not with his feet. */
const SUNK = 12;

/** The rod becomes a ramp, and the line a tightrope. */
export function makeWalkable(rod: Node, line: Node): void {
  const points = [
    { x: 0, y: -SUNK },
    { x: ROD.x, y: -SUNK },
    { x: ROD.x + SUNK, y: ROD.y + 4 },
  ];
  rod.addComponent(RigidBody, { type: 'static' });
  rod.addComponent(PolygonCollider, { points, friction: GRIP });
  line.addComponent(RigidBody, { type: 'static' });
  line.addComponent(BoxCollider, { friction: GRIP });
}

import { clone, type Node, type Vec2 } from '@/engine';
import { Tools } from '@/framework';
import { bodyOf } from '@/stages/line/kit';
import { MyPhysicsCollider } from '@/stages/line/kit/MyPhysicsCollider';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';

/** How the halves come off the wall, the upper one first. */
const FALL = [
  { linearVelocity: { x: -260, y: 200 }, angularVelocity: 4, gravityScale: 3 },
  { linearVelocity: { x: -220, y: 120 }, angularVelocity: 3, gravityScale: 3 },
];

/** A stroke breaks at half its height, and both pieces fall to the left. */
export function snapInTwo(stroke: Node): void {
  const { points } = stroke.getComponent(PhysicLine)!;
  const ys = points.map(({ y }) => y);
  const middle = (Math.min(...ys) + Math.max(...ys)) / 2;
  const isUpper = ({ y }: Vec2) => y > middle;
  const pieces = [points.filter(isUpper), points.filter((point) => !isUpper(point))];
  for (const [i, piece] of pieces.entries()) {
    if (piece.length < 2) continue;
    const half = stroke.parent!.addChild(clone(stroke));
    // Nobody draws on it.
    Tools.unregisterTouchHandler(half);
    const line = half.getComponent(PhysicLine)!;
    for (const point of piece) line.addPoint(point);
    Object.assign(half.getComponent(MyPhysicsCollider)!, { points: piece }).apply();
    Object.assign(bodyOf(half), FALL[i]);
  }
  stroke.destroy();
}

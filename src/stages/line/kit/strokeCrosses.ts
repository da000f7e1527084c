import { type Node, physics } from '@/engine';
import { bodyOf } from './bodies';
import { PhysicLine } from './PhysicLine';

/** px/s from which a stroke only passes by. */
const PASSING = 150;
/** px/s² of one that has been drawn in the air: half of that speed tells that it falls, though it has just begun to. */
const FALL = 320;
/** Seconds before which its speed tells nothing: a quick screen shows it before it has begun to move. */
const AT_FIRST = 1 / 30;

/** Finished strokes on the straight way between two marks. A ray alone misses one in which it begins. */
function strokesBetween(from: Node, to: Node): PhysicLine[] {
  const [start, end] = [from.worldPosition, to.worldPosition];
  return [...physics.testPoint(start), ...physics.rayCast(start, end)]
    .flatMap(({ node }) => node.getComponent(PhysicLine) ?? [])
    .filter(({ bCrumb }) => !bCrumb);
}

/** Whether a finished stroke is on that way at all. One that has just been drawn may still fall, and lies nowhere yet. */
export const isDrawnAcross = (from: Node, to: Node): boolean => strokesBetween(from, to).length > 0;

/** Whether a finished stroke lies across the straight way between two marks. */
export const strokeCrosses = (from: Node, to: Node): boolean =>
  strokesBetween(from, to).some(({ node, age }) => {
    const { x, y } = bodyOf(node).linearVelocity;
    return Math.hypot(x, y) < Math.min(PASSING, (FALL * (age - AT_FIRST)) / 2);
  });

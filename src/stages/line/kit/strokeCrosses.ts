import { type Node, physics } from '@/engine';
import { PhysicLine } from './PhysicLine';
import { lengthOf } from './points';

/** Pixels from which ink is a line, not a dot that happens to drop by. A quick flick has only two points. */
const A_LINE = 20;

/** Whether a finished stroke lies across the straight way between two marks. */
export const strokeCrosses = (from: Node, to: Node): boolean =>
  physics
    .rayCast(from.worldPosition, to.worldPosition)
    .some(({ node }) => lengthOf(node.getComponent(PhysicLine)?.points ?? []) >= A_LINE);

import { type Node, physics } from '@/engine';
import { PhysicLine } from './PhysicLine';

/** Points from which ink is a line, not a dot that happens to drop by. */
const A_LINE = 3;

/** Whether a finished stroke lies across the straight way between two marks. */
export const strokeCrosses = (from: Node, to: Node): boolean =>
  physics
    .rayCast(from.worldPosition, to.worldPosition)
    .some(({ node }) => (node.getComponent(PhysicLine)?.points.length ?? 0) >= A_LINE);

import { type Node, physics } from '@/engine';
import { PhysicLine } from './PhysicLine';

/**
 * Whether a finished stroke lies across the straight way between two marks; a dot doesn't. A ray alone misses one in
 * which it begins.
 */
export function strokeCrosses(from: Node, to: Node): boolean {
  const [start, end] = [from.worldPosition, to.worldPosition];
  return [...physics.testPoint(start), ...physics.rayCast(start, end)].some(({ node }) => {
    const stroke = node.getComponent(PhysicLine);
    return stroke !== null && !stroke.bCrumb;
  });
}

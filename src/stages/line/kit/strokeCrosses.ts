import { type Node, physics } from '@/engine';
import { PhysicLine } from '@/level/components/PhysicLine';

/** Whether a finished stroke lies across the straight way between two marks. */
export const strokeCrosses = (from: Node, to: Node): boolean =>
  physics
    .rayCast(from.worldPosition, to.worldPosition)
    .some(({ node }) => node.getComponent(PhysicLine) !== null);

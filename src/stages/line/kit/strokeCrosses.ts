import { type Node, physics } from '@/engine';
import { bodyOf } from './bodies';
import { PhysicLine } from './PhysicLine';

/** px/s from which a stroke only passes by. */
const PASSING = 150;
/** px/s² of one that has been drawn in the air: half of that speed tells that it falls, though it has just begun to. */
const FALL = 320;

/** Whether a finished stroke lies across the straight way between two marks. */
export const strokeCrosses = (from: Node, to: Node): boolean =>
  physics.rayCast(from.worldPosition, to.worldPosition).some(({ node }) => {
    const stroke = node.getComponent(PhysicLine);
    if (!stroke || stroke.bCrumb) return false;
    const { x, y } = bodyOf(node).linearVelocity;
    return Math.hypot(x, y) < Math.min(PASSING, (FALL * stroke.age) / 2);
  });

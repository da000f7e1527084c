import { type Contact as PlanckContact, WorldManifold } from 'planck';
import { PIXELS_PER_METER } from './units';

/** Metres. Two corners that overlap by less than the first sideways, or the second in height, slip past each other. */
const CORNER_WIDTH = 1.2 / PIXELS_PER_METER;
const CORNER_HEIGHT = 3.6 / PIXELS_PER_METER;

const manifold = new WorldManifold();

/**
 * Neighbouring ground pieces have corners in the middle of the way. Who walks over them sits a trace too deep and
 * would hit the next piece's side, or hang on a wall by a hair. Such corners let him pass: the next step lifts him.
 */
export function isBrush(contact: PlanckContact): boolean {
  const { pointCount, points } = contact.getManifold();
  if (pointCount < 2) return false;
  const { x, y } = points[0].localPoint;
  const length = Math.abs(x - points[1].localPoint.x) + Math.abs(y - points[1].localPoint.y);
  if (length > CORNER_HEIGHT) return false;
  contact.getWorldManifold(manifold);
  const sideways = Math.abs(manifold.normal.x) > Math.abs(manifold.normal.y);
  if (!sideways && length > CORNER_WIDTH) return false;
  // A thin thing touches with its whole side, which is no corner.
  return thickness(contact, sideways) > 3 * length;
}

function thickness(contact: PlanckContact, upright: boolean): number {
  const a = contact.getFixtureA().getAABB(contact.getChildIndexA());
  const b = contact.getFixtureB().getAABB(contact.getChildIndexB());
  const axis = upright ? 'y' : 'x';
  return Math.min(a.upperBound[axis] - a.lowerBound[axis], b.upperBound[axis] - b.lowerBound[axis]);
}

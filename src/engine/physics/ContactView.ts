/*
 * Turns one planck contact into a view for each side, with points in pixels. `describe` gathers
 * the geometry in the shared `manifold`, which the next call overwrites, and `fill` writes it out
 * twice.
 */
import { type Body, Manifold, type Contact as PlanckContact, WorldManifold } from 'planck';
import type { Vec2 } from '../scene/geometry';
import type { Contact } from './Contact';
import { toPixels } from './units';

/** What one side of a contact is told. */
export class ContactView implements Contact {
  normal: Vec2 = { x: 0, y: 0 };
  points: Vec2[] = [];
  disabled = false;
}

const manifold = new WorldManifold();
const local = new Manifold();

/** Normal and points as both sides see them. planck works none out for sensors, so that is done here. */
export function describe(contact: PlanckContact, seenByA: ContactView, seenByB: ContactView): void {
  const [a, b] = [contact.getFixtureA(), contact.getFixtureB()];
  const [bodyA, bodyB] = [a.getBody(), b.getBody()];
  let { pointCount } = contact.getManifold();
  if (pointCount > 0) contact.getWorldManifold(manifold);
  else {
    // Evaluated into `local`, so the contact's own manifold stays as it is.
    contact.evaluate(local, bodyA.getTransform(), bodyB.getTransform());
    pointCount = local.pointCount;
    local.getWorldManifold(
      manifold,
      bodyA.getTransform(),
      a.getShape().getRadius(),
      bodyB.getTransform(),
      b.getShape().getRadius(),
    );
  }
  if (pointCount === 0) lookFromCenter(bodyA, bodyB);
  const { x, y } = manifold.normal;
  fill(seenByA, x, y, pointCount);
  // Each side's normal points away from itself, towards the other.
  fill(seenByB, -x, -y, pointCount);
}

function lookFromCenter(a: Body, b: Body): void {
  const x = b.getWorldCenter().x - a.getWorldCenter().x;
  const y = b.getWorldCenter().y - a.getWorldCenter().y;
  // An offset of (3, 4) has length 5 and gives (0.6, 0.8); coinciding centres give (0, 0) instead
  // of NaN.
  const length = Math.hypot(x, y) || 1;
  manifold.normal = { x: x / length, y: y / length };
}

function fill(view: ContactView, x: number, y: number, pointCount: number): void {
  view.normal.x = x;
  view.normal.y = y;
  // Views may be reused: going from two points to one must drop the second. `disabled` is left to
  // the caller.
  view.points.length = pointCount;
  for (let i = 0; i < pointCount; i++) {
    view.points[i] = toPixels(manifold.points[i]);
  }
}

/*
 * Walks through the bodies, joints and contacts of a planck world and turns what the flags ask for
 * into outlines. All geometry is gathered in metres of world space and becomes pixels in one
 * place, the inner `add`, so helpers must not convert on their own. It only reads the world, and
 * each call builds its list anew.
 */
import { AABB, Circle, type Fixture, Polygon, type World, WorldManifold } from 'planck';
import type { Vec2 } from '../scene/geometry';
import { PIXELS_PER_METER, toPixels } from './units';

export interface DebugFlags {
  shapes: boolean;
  joints: boolean;
  contacts: boolean;
  /** Centres of mass. */
  centers: boolean;
  /** Upright boxes. */
  boxes: boolean;
}

/** A line through points of world space. */
export interface DebugOutline {
  kind: keyof DebugFlags;
  points: Vec2[];
  /**
   * Whether the last point is joined to the first; crosses and joints stay open.
   */
  closed: boolean;
}

/** Half the size of a cross, in pixels. */
const CROSS = 4;
const CIRCLE_CORNERS = 16;

/** Everything that is switched on, as plain lines for a renderer. */
export function debugOutlines(world: World, flags: DebugFlags): DebugOutline[] {
  const outlines: DebugOutline[] = [];
  const add = (kind: keyof DebugFlags, points: Vec2[], closed = false) =>
    outlines.push({ kind, points: points.map(toPixels), closed });
  const cross = (kind: keyof DebugFlags, { x, y }: Vec2) => {
    // `add` will multiply this again, so the arms end up 4 px long at any scale.
    const half = CROSS / PIXELS_PER_METER;
    add(kind, [
      { x: x - half, y },
      { x: x + half, y },
    ]);
    add(kind, [
      { x, y: y - half },
      { x, y: y + half },
    ]);
  };
  for (let body = world.getBodyList(); body; body = body.getNext()) {
    for (let fixture = body.getFixtureList(); fixture; fixture = fixture.getNext()) {
      if (flags.shapes) add('shapes', outlineOf(fixture), true);
      if (flags.boxes) add('boxes', boxAround(fixture), true);
    }
    if (flags.centers) cross('centers', body.getWorldCenter());
  }
  for (let joint = world.getJointList(); flags.joints && joint; joint = joint.getNext()) {
    add('joints', [joint.getAnchorA(), joint.getAnchorB()]);
  }
  for (
    let contact = world.getContactList();
    flags.contacts && contact;
    contact = contact.getNext()
  ) {
    // planck also lists pairs whose boxes merely overlap.
    if (!contact.isTouching()) continue;
    const manifold = contact.getWorldManifold(new WorldManifold());
    // A world manifold has room for two points whatever the contact has; those past the count mean
    // nothing and would draw stray crosses.
    const count = contact.getManifold().pointCount;
    for (const point of manifold?.points.slice(0, count) ?? []) cross('contacts', point);
  }
  return outlines;
}

function outlineOf(fixture: Fixture): Vec2[] {
  const shape = fixture.getShape();
  const body = fixture.getBody();
  if (shape instanceof Polygon) return shape.m_vertices.map((corner) => body.getWorldPoint(corner));
  // Other shapes still get an entry, with no points in it.
  if (!(shape instanceof Circle)) return [];
  const center = shape.getCenter();
  return Array.from({ length: CIRCLE_CORNERS }, (_, i) => {
    const angle = (i / CIRCLE_CORNERS) * 2 * Math.PI;
    const x = center.x + shape.getRadius() * Math.cos(angle);
    const y = center.y + shape.getRadius() * Math.sin(angle);
    return body.getWorldPoint({ x, y });
  });
}

function boxAround(fixture: Fixture): Vec2[] {
  const box = new AABB();
  // Computed afresh for the present place, without the margin planck adds to the boxes it keeps
  // for finding pairs.
  fixture.getShape().computeAABB(box, fixture.getBody().getTransform(), 0);
  const { lowerBound: low, upperBound: high } = box;
  // Counter-clockwise from the lower left.
  return [low, { x: high.x, y: low.y }, high, { x: low.x, y: high.y }];
}

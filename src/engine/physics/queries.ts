/*
 * Answers geometric questions about the planck world in terms of colliders. Points go in as
 * pixels, are converted to metres for planck, and hits come back in pixels; a collider made of
 * several fixtures is reported once.
 */
import { AABB, type Fixture, type World } from 'planck';
import type { Vec2 } from '../scene/geometry';
import type { Node } from '../scene/Node';
import type { Collider } from './Collider';
import { toMeters, toPixels } from './units';

export interface RayHit {
  collider: Collider;
  node: Node;
  point: Vec2;
  /** Share of the way, 0 to 1. */
  fraction: number;
}

const colliderOf = (fixture: Fixture) => fixture.getUserData() as Collider;

/** Where a straight way enters colliders, one hit for each, the nearest first. */
export function rayHits(world: World, from: Readonly<Vec2>, to: Readonly<Vec2>): RayHit[] {
  // A way of no length has no direction to cast along.
  if (from.x === to.x && from.y === to.y) return [];
  const hits = new Map<Collider, RayHit>();
  world.rayCast(toMeters(from), toMeters(to), (fixture, point, _normal, fraction) => {
    const collider = colliderOf(fixture);
    const known = hits.get(collider);
    // Fixtures come in no fixed order. Returning 1 keeps the ray at full length, so farther
    // colliders are still found.
    if (known && known.fraction <= fraction) return 1;
    hits.set(collider, {
      collider,
      node: collider.node,
      point: toPixels(point),
      fraction,
    });
    return 1;
  });
  return [...hits.values()].sort((a, b) => a.fraction - b.fraction);
}

export function collidersAt(world: World, point: Readonly<Vec2>): Collider[] {
  const place = toMeters(point);
  const found = new Set<Collider>();
  world.queryAABB(new AABB(place, place), (fixture) => {
    // The query only compares bounding boxes; this tests the real shape.
    if (fixture.testPoint(place)) found.add(colliderOf(fixture));
    return true;
  });
  return [...found];
}

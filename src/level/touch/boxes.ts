import type { Node, Rect } from '@/engine';

/** The node's own box in the world, or for one without a size that of its children. */
export const boxOf = (node: Node): Rect =>
  node.width > 0 ? node.getOwnBoxToWorld() : node.getBoundingBoxToWorld();

export const overlaps = (a: Node, b: Node): boolean => boxOf(a).intersects(boxOf(b));

/** Whether all of a thing lies within another. */
export const liesInside = (thing: Node, around: Node): boolean =>
  boxOf(around).containsRect(boxOf(thing));

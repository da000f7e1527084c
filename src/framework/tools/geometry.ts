import type { Rect, Vec2 } from '@/engine';

export function distanceSQ(x1: number, y1: number, x2 = 0, y2 = 0): number {
  return (x1 - x2) ** 2 + (y1 - y2) ** 2;
}

export function distance(x1: number, y1: number, x2 = 0, y2 = 0): number {
  return Math.sqrt(distanceSQ(x1, y1, x2, y2));
}

export function pDistanceSQ(a: Vec2, b: Vec2): number {
  return distanceSQ(a.x, a.y, b.x, b.y);
}

export function pDistance(a: Vec2, b: Vec2): number {
  return Math.sqrt(pDistanceSQ(a, b));
}

/** Direction from the first point to the second: degrees, counter-clockwise from the right. */
export function angle(x1: number, y1: number, x2: number, y2: number): number {
  return (Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI;
}

/** @param degrees counter-clockwise from the right */
export function calcPointOnArc(
  cx: number,
  cy: number,
  radius: number,
  degrees: number,
): [x: number, y: number] {
  const radians = (degrees * Math.PI) / 180;
  return [cx + radius * Math.cos(radians), cy + radius * Math.sin(radians)];
}

export function clampf(v: number, min: number, max: number): number {
  return Math.min(max, Math.max(min, v));
}

export const clamp = clampf;

/** Maps a..b onto c..d; what lies outside goes to the nearer end. */
export function scaleInRange(v: number, a: number, b: number, c: number, d: number): number {
  if (a === b) return c;
  const inside = clampf(v, Math.min(a, b), Math.max(a, b));
  return c + ((inside - a) / (b - a)) * (d - c);
}

export function isZero(v: unknown): boolean {
  return v === 0;
}

/** Whether the segments ab and cd meet. */
export function isIntersectLineWithLine(a: Vec2, b: Vec2, c: Vec2, d: Vec2): boolean {
  const apart =
    Math.max(a.x, b.x) < Math.min(c.x, d.x) ||
    Math.max(c.x, d.x) < Math.min(a.x, b.x) ||
    Math.max(a.y, b.y) < Math.min(c.y, d.y) ||
    Math.max(c.y, d.y) < Math.min(a.y, b.y);
  if (apart) return false;
  return side(a, b, c) * side(a, b, d) <= 0 && side(c, d, a) * side(c, d, b) <= 0;
}

/** Where a segment crosses a rectangle's edge; its start when it lies inside altogether. */
export function getIntersectPointLineWithRect(p1: Vec2, p2: Vec2, rect: Rect): Vec2 | null {
  const { xMin: left, xMax: right, yMin: bottom, yMax: top } = rect;
  const corners = [
    { x: left, y: bottom },
    { x: left, y: top },
    { x: right, y: top },
    { x: right, y: bottom },
  ];
  let found = rect.contains(p1) || rect.contains(p2) ? { ...p1 } : null;
  for (const [i, from] of corners.entries()) {
    const to = corners[(i + 1) % 4];
    if (isIntersectLineWithLine(p1, p2, from, to)) found = crossing(p1, p2, from, to);
  }
  return found;
}

/** Positive when p lies to the left of the way from a to b. */
const side = (a: Vec2, b: Vec2, p: Vec2) => (b.x - a.x) * (p.y - a.y) - (b.y - a.y) * (p.x - a.x);

function crossing(a: Vec2, b: Vec2, c: Vec2, d: Vec2): Vec2 {
  const before = side(c, d, a);
  const after = side(c, d, b);
  const t = before === after ? 0 : before / (before - after);
  return { x: a.x + (b.x - a.x) * t, y: a.y + (b.y - a.y) * t };
}

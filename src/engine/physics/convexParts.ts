import type { Vec2 } from '../scene/geometry';

/** Corners that one shape of the physics world may have. */
const MOST_CORNERS = 8;
/** Square metres (a pixel is 0.001); slivers below it have no inside to speak of. */
const SLIVER = 1e-5;

/** Twice the area of a triangle, positive when its corners run counter-clockwise. */
function turn(a: Vec2, b: Vec2, c: Vec2): number {
  return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);
}

/** Cuts an outline into convex pieces: itself when it is convex, else triangles. */
export function convexParts(outline: readonly Vec2[]): Vec2[][] {
  const points = counterClockwise(outline);
  if (points.length < 3) return [];
  if (points.length <= MOST_CORNERS && isConvex(points)) return [points];
  return triangles(points);
}

function counterClockwise(outline: readonly Vec2[]): Vec2[] {
  let area = 0;
  outline.forEach((point, i) => {
    const next = outline[(i + 1) % outline.length];
    area += point.x * next.y - next.x * point.y;
  });
  if (Math.abs(area) < SLIVER) return [];
  return area > 0 ? [...outline] : [...outline].reverse();
}

function isConvex(points: readonly Vec2[]): boolean {
  const count = points.length;
  return points.every((p, i) => turn(p, points[(i + 1) % count], points[(i + 2) % count]) >= 0);
}

/** Cuts off one corner after the other that holds no other corner inside. */
function triangles(points: Vec2[]): Vec2[][] {
  const left = [...points];
  const cut: Vec2[][] = [];
  while (left.length > 3) {
    const ear = left.findIndex((_, i) => isEar(left, i));
    const i = Math.max(ear, 0);
    cut.push(cornerAt(left, i));
    left.splice(i, 1);
  }
  cut.push(left);
  return cut.filter(([a, b, c]) => turn(a, b, c) > SLIVER);
}

function cornerAt(points: readonly Vec2[], i: number): [Vec2, Vec2, Vec2] {
  const count = points.length;
  return [points[(i + count - 1) % count], points[i], points[(i + 1) % count]];
}

function isEar(points: readonly Vec2[], i: number): boolean {
  const [a, b, c] = cornerAt(points, i);
  if (turn(a, b, c) <= 0) return false;
  return !points.some(
    (p) =>
      p !== a &&
      p !== b &&
      p !== c &&
      turn(a, b, p) >= 0 &&
      turn(b, c, p) >= 0 &&
      turn(c, a, p) >= 0,
  );
}

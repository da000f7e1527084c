import type { Vec2 } from '@/engine';

/** A point of the level, short enough to write many in a row. */
export type Point = readonly [x: number, y: number];

/** Points that a curve has between two of those that it is given. */
const FINENESS = 6;

export const toVec = ([x, y]: Point): Vec2 => ({ x, y });

/** A round line through the points. */
export function curve(...through: Point[]): Point[] {
  const at = (i: number) => through[Math.min(through.length - 1, Math.max(0, i))];
  return Array.from({ length: (through.length - 1) * FINENESS + 1 }, (_, step) => {
    const i = Math.floor(step / FINENESS);
    const t = step / FINENESS - i;
    const along = (axis: 0 | 1) => {
      const [a, b, c, d] = [i - 1, i, i + 1, i + 2].map((near) => at(near)[axis]);
      return b + (t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)))) / 2;
    };
    return [along(0), along(1)];
  });
}

/** Pixels from end to end, along the line. */
export const lengthOf = (line: readonly Vec2[]): number =>
  line.reduce((sum, { x, y }, i) => {
    const from = line[i - 1] ?? line[i];
    return sum + Math.hypot(x - from.x, y - from.y);
  }, 0);

/** Where it would balance. */
export function middleOf(line: readonly Vec2[]): Vec2 {
  const points = everyStep(line, 5);
  const mean = (axis: 'x' | 'y') => points.reduce((sum, it) => sum + it[axis], 0) / points.length;
  return { x: mean('x'), y: mean('y') };
}

/** The same line as points that lie `gap` pixels apart, from its beginning on. */
export function everyStep(line: readonly Vec2[], gap: number): Vec2[] {
  const steps = [{ x: line[0].x, y: line[0].y }];
  let due = gap;
  for (let i = 1; i < line.length; i++) {
    const from = line[i - 1];
    const [dx, dy] = [line[i].x - from.x, line[i].y - from.y];
    const length = Math.hypot(dx, dy);
    for (; due <= length; due += gap) {
      steps.push({ x: from.x + (dx * due) / length, y: from.y + (dy * due) / length });
    }
    due -= length;
  }
  return steps;
}

/** Once round, from the top. */
export function circle([x, y]: Point, radius: number): Point[] {
  return Array.from({ length: 25 }, (_, i) => {
    const angle = (i * Math.PI) / 12;
    return [x - radius * Math.sin(angle), y + radius * Math.cos(angle)];
  });
}

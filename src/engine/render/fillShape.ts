import type { Sprite } from '../draw/Sprite';

type FillSettings = Pick<Sprite, 'fillType' | 'fillStart' | 'fillRange' | 'fillCenter'>;

const CORNERS = [
  [0, 0],
  [1, 0],
  [1, 1],
  [0, 1],
] as const;

/**
 * The filled part as a fan of points (x, y, x, y, …) around the first one, in a box from (0, 0), the lower
 * left corner, to (1, 1). Empty when nothing is filled.
 */
export function fillShape({ fillType, fillStart, fillRange, fillCenter }: FillSettings): number[] {
  if (fillType === 'radial') return ring(fillStart, fillRange, fillCenter.x, fillCenter.y);
  const from = clamp(Math.min(fillStart, fillStart + fillRange));
  const to = clamp(Math.max(fillStart, fillStart + fillRange));
  if (from === to) return [];
  return fillType === 'horizontal'
    ? [from, 0, to, 0, to, 1, from, 1]
    : [0, from, 1, from, 1, to, 0, to];
}

function ring(start: number, range: number, x: number, y: number): number[] {
  const span = Math.min(1, Math.abs(range));
  if (span === 0) return [];
  const from = range < 0 ? start - span : start;
  const turns = [from, from + span];
  for (const [cornerX, cornerY] of CORNERS) {
    const turn = Math.atan2(cornerY - y, cornerX - x) / (2 * Math.PI);
    const inside = from + ((((turn - from) % 1) + 1) % 1);
    if (inside < from + span) turns.push(inside);
  }
  turns.sort((a, b) => a - b);
  return [x, y, ...turns.flatMap((turn) => edgePoint(turn * 2 * Math.PI, x, y))];
}

/** Where a ray from (x, y) leaves the box. */
function edgePoint(angle: number, x: number, y: number): [number, number] {
  const dx = Math.cos(angle);
  const dy = Math.sin(angle);
  const across = dx > 0 ? (1 - x) / dx : dx < 0 ? -x / dx : Infinity;
  const up = dy > 0 ? (1 - y) / dy : dy < 0 ? -y / dy : Infinity;
  const length = Math.min(across, up);
  return [clamp(x + dx * length), clamp(y + dy * length)];
}

const clamp = (value: number) => Math.min(1, Math.max(0, value));

import type { Vec2 } from '@/engine';

/** Degrees between two corners: so few that nobody loses speed at them. */
const GRAIN = 3;

/** The corners of a hollow around its lowest point, from one slope to another, in degrees that rise to the right. */
export function arc(lowest: Vec2, radius: number, from: number, to: number): Vec2[] {
  const bends = Math.ceil(Math.abs(to - from) / GRAIN);
  return Array.from({ length: bends + 1 }, (_, i) => {
    const slope = ((from + ((to - from) * i) / bends) * Math.PI) / 180;
    return { x: lowest.x + radius * Math.sin(slope), y: lowest.y + radius * (1 - Math.cos(slope)) };
  });
}

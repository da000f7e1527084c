import type { Vec2 } from '@/engine';
import { IN_HAND, lengthOf } from '@/stages/line/kit';

export const MISSILE = { density: 0.5, gravityScale: 2 };
/** px/s to the right, of a throw that hits the balloon. */
export const ON_TARGET = 745;

/** Newtons, for one step of the physics. */
const FORCE = { x: 600, y: 400 };
const STEP = 1 / 60;
const PIXELS_PER_METER = 32;
const PEN_WIDTH = 10;
/** Pixels; a dot would be too fast to be seen. */
const LEAST_INK = 120;

/**
 * px/s at which a stroke leaves his hand. It is weighed by its ink: its body, whose pieces overlap at every bend,
 * would make the same shape heavier from a shaky hand.
 */
export function speedOf(points: readonly Vec2[]): Vec2 {
  const ink = Math.max(LEAST_INK, lengthOf(points));
  const area = ink * PEN_WIDTH * (IN_HAND / PIXELS_PER_METER) ** 2;
  const perNewton = (STEP * PIXELS_PER_METER) / (area * MISSILE.density);
  return { x: FORCE.x * perNewton, y: FORCE.y * perNewton };
}

import { getHost } from '@/engine';

export const clampf = (value: number, min: number, max: number): number =>
  value < min ? min : Math.min(value, max);

/** From the range `a` to `b` into the range `c` to `d`. */
export function scaleInRange(value: number, a: number, b: number, c: number, d: number): number {
  return c + clampf((value - a) / (b - a), 0, 1) * (d - c);
}

/**
 * Draws an index by its weight; null when there is nothing to draw.
 * @param cap weights beyond this sum are never drawn: with 100 they are percentages, taken from the front
 */
export function calcWheelTargetByArray(weights: readonly number[], cap = 0): number | null {
  const sum = weights.reduce((total, weight) => total + weight, 0);
  const drawn = getHost().random() * (cap ? Math.min(sum, cap) : sum);
  let passed = 0;
  const index = weights.findIndex((weight) => (passed += weight) > drawn);
  return index < 0 ? null : index;
}

import type { Curve } from './recipe';

/** Sounds move in steps of so many samples: 0.7 ms, too short to hear. */
export const BLOCK = 32;

/** The curve's value at a time; straight between its points, level before and after them. */
export function valueAt(curve: Curve, time: number): number {
  return follow(curve, time, (a, b, share) => a + (b - a) * share);
}

/** The same for pitches, where equal steps are equal intervals. */
export function pitchAt(curve: Curve, time: number): number {
  return follow(curve, time, (a, b, share) => a * (b / a) ** share);
}

function follow(
  curve: Curve,
  time: number,
  between: (a: number, b: number, share: number) => number,
): number {
  if (typeof curve === 'number') return curve;
  if (time <= curve[0]) return curve[1];
  for (let i = 2; i < curve.length; i += 2) {
    if (time < curve[i])
      return between(curve[i - 1], curve[i + 1], (time - curve[i - 2]) / (curve[i] - curve[i - 2]));
  }
  return curve[curve.length - 1];
}

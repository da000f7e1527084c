/**
 * Curves that turn the elapsed share of a movement, from 0 to 1, into the share of the way
 * covered. The constants start at 0 and end at 1, though the back and elastic ones leave that
 * range in between. The functions at the end build a curve from an exponent.
 */
export type Easing = (t: number) => number;

const OVERSHOOT = 1.70158;
const OVERSHOOT_IN_OUT = OVERSHOOT * 1.525;

export const linear: Easing = (t) => t;
export const sineIn: Easing = (t) => 1 - Math.cos((t * Math.PI) / 2);
export const sineOut: Easing = (t) => Math.sin((t * Math.PI) / 2);
export const sineInOut: Easing = (t) => (1 - Math.cos(Math.PI * t)) / 2;
export const quadIn: Easing = (t) => t * t;
export const quadOut: Easing = (t) => t * (2 - t);
export const quadInOut: Easing = (t) => (t < 0.5 ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t));
export const cubicIn: Easing = (t) => t ** 3;
export const cubicOut: Easing = (t) => 1 - (1 - t) ** 3;
/**
 * Below 0 until t is about 0.63: at t = 0.5 it gives about -0.088.
 */
export const backIn: Easing = (t) => t * t * ((OVERSHOOT + 1) * t - OVERSHOOT);
export const backOut: Easing = (t) => 1 - backIn(1 - t);
export const backInOut: Easing = (t) => {
  const s = OVERSHOOT_IN_OUT;
  if (t < 0.5) return (4 * t * t * ((s + 1) * 2 * t - s)) / 2;
  // Runs from -1 to 0; both halves give 0.5 at t = 0.5.
  const u = 2 * t - 2;
  return (u * u * ((s + 1) * u + s) + 2) / 2;
};
/**
 * At t = 1 the formula would still give about 1.0005, hence the exact ends.
 */
export const elasticOut: Easing = (t) =>
  t === 0 || t === 1 ? t : 2 ** (-10 * t) * Math.sin(((t - 0.075) * 2 * Math.PI) / 0.3) + 1;
export const bounceOut: Easing = (t) => {
  if (t < 1 / 2.75) return 7.5625 * t * t;
  if (t < 2 / 2.75) return 7.5625 * (t - 1.5 / 2.75) ** 2 + 0.75;
  if (t < 2.5 / 2.75) return 7.5625 * (t - 2.25 / 2.75) ** 2 + 0.9375;
  return 7.5625 * (t - 2.625 / 2.75) ** 2 + 0.984375;
};

/** Slow start; the higher the rate, the slower. A rate of 1 is linear. */
export const easeIn =
  (rate: number): Easing =>
  (t) =>
    t ** rate;
export const easeOut =
  (rate: number): Easing =>
  (t) =>
    1 - (1 - t) ** rate;
export const easeInOut =
  (rate: number): Easing =>
  (t) =>
    t < 0.5 ? (2 * t) ** rate / 2 : 1 - (2 * (1 - t)) ** rate / 2;

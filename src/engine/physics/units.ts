import type { Vec2 } from '../scene/geometry';

/** The physics world counts in metres, the game in pixels. */
export const PIXELS_PER_METER = 32;

export const toMeters = ({ x, y }: Readonly<Vec2>): Vec2 => ({
  x: x / PIXELS_PER_METER,
  y: y / PIXELS_PER_METER,
});

export const toPixels = ({ x, y }: Readonly<Vec2>): Vec2 => ({
  x: x * PIXELS_PER_METER,
  y: y * PIXELS_PER_METER,
});

/** Seconds of one physics step, whatever the screen's rate. */
export const STEP = 1 / 60;

/** m/s² */
export const GRAVITY = -10;

export const DEGREES = 180 / Math.PI;

/** The physics world counts in metres, the game in pixels. */
export const PIXELS_PER_METER = 32;

/** Seconds of one physics step, whatever the screen's rate. */
export const STEP = 1 / 60;

/** m/s² */
export const GRAVITY = -10;

export const DEGREES = 180 / Math.PI;

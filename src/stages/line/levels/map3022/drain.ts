/** Pixels: the middle of the open drain, half its width, and its floor. */
export const DRAIN = { x: -70, half: 32, y: -262 };

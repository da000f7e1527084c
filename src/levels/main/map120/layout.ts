/** Heights of the cliff from which he fishes, of the water, and of what floats in it. */
export const CLIFF = 50;
export const SURFACE = -208;
export const AFLOAT = -200;

/** Where he stands with the rod. */
export const STAND = { x: -350, y: CLIFF };

/** Height on which everybody stands, counted from the middle of the screen. */
export const GROUND_Y = -120;

/** Beyond the edges of the widest screen. */
export const FAR = 1040;

/** From the usual surface to below the edge of the tallest screen. */
export const DEPTH = 400;

/** Pixels of the card of a win in which the level goes on. */
export const WIN_WINDOW = { width: 524, height: 254 };

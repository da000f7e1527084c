/** Height on which everybody stands, counted from the middle of the screen. */
export const GROUND_Y = -120;

/** Beyond the edges of the widest screen. */
export const FAR = 1040;

/** From the usual surface to below the edge of the tallest screen, which is a square. */
export const DEPTH = 400;
/** Whatever goes on below is painted down to here. */
export const BOTTOM = GROUND_Y - DEPTH;
/** Ground that reaches deeper than this goes on below. */
export const LOW = 3 * GROUND_Y;

/** Pixels of the card of a win in which the level goes on. */
export const WIN_WINDOW = { width: 524, height: 254 };

/** x of the two banks, and the height of the water. */
export const RIVER = { from: -40, to: 2400, y: -165 };

/** The deck lies a step below the near bank. */
export const DECK = { length: 330, y: -132 };

/** x of what floats in the boat's way. When the prow meets the drum, it is time to jump. */
export const DUCK_X = 1080;
export const DRUM_X = 2160;

/** Too high to step onto: it sweeps whoever doesn't jump off the deck. */
export const FAR_BANK = -85;

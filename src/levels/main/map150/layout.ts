/** x of the two banks, and the height of the water. */
export const RIVER = { from: 160, to: 860, y: -172 };

/** Pixels of land beyond the river. */
export const OVERLAND = 4600;

/** Where the boat floats; its deck is level with the banks. */
export const BOAT = { x: 268, y: -180, deck: 60, length: 224 };

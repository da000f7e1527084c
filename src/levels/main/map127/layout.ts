/** Where the door is: too high for a jump from the ground, but not from a block or a snake. */
export const CLIFF = { from: 362, y: 74 };

/** Where the level ends; it begins at the left edge of the screen. */
export const END = 1280;
/** Far from the vines. */
export const SCARECROW_X = 830;

/** Where the level ends; it begins at the left edge of the screen. */
export const END = 1280;

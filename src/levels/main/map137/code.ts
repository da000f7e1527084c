/** What opens the safe, and hangs behind the cabinets from left to right. */
export const CODE = [7, 2, 9, 4];

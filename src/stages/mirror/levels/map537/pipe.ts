/** Height of its middle line. */
export const PIPE_Y = -65;

/** Lengths of its hose; from `linked` on it sticks to the door, and from `near` on it looks as if it did. */
export const HOSE = { shortest: 58, near: 290, linked: 338, longest: 358 };

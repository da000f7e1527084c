/** Height of its middle line. */
export const PIPE_Y = -65;

/** Lengths of its hose; from `linked` on it sticks to the door. */
export const HOSE = { shortest: 58, linked: 338, longest: 358 };

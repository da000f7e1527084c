/** What packing sounds like. */
export const SOUND = {
  pick: 101,
  turn: 190,
  snap: 170,
  /** Something new has come of two pieces. */
  made: 121,
  fight: 200,
  win: 104,
  lid: 170,
} as const;

/** What goes with a figure's movement. */
export const SOUND_OF_ANIMATION: Partial<Record<string, number>> = {
  cut: 203,
  drink: 251,
  eat: 221,
  lousi_open: 271,
  lousi_close: 271,
  angry: 215,
  angry03: 215,
  vertigo: 141,
};

/** Where things lie on the rink, by their x. */
export const RINK = {
  ice: { from: -260, to: 960 },
  stone: -150,
  roughIce: 110,
  stone2: 365,
  /** Of a ride on smooth ice. */
  end: 820,
  exit: 1120,
};

export const STONE = { width: 100, height: 44 };

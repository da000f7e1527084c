/**
 * The solved figure of every map and fixed level: for each ball in turn, the ball in whose first place it belongs.
 * A map that is changed in the editor needs its line changed, too.
 */
export const SOLUTIONS: Record<string, number[]> = {
  // kite
  1: [3, 2, 0, 1],
  // envelope
  2: [3, 2, 0, 4, 1],
  // gem
  3: [4, 2, 6, 1, 3, 0, 5],
  // house
  4: [5, 0, 4, 1, 3, 6, 2],
  // paper boat
  5: [2, 0, 4, 5, 3, 1],
  // cat
  6: [1, 7, 0, 8, 2, 3, 5, 6, 4, 9],
  // star
  7: [7, 5, 9, 2, 0, 6, 4, 3, 1, 8],
  // shield
  8: [5, 7, 2, 1, 6, 8, 3, 0, 4, 9],
  // butterfly
  9: [0, 1, 2, 8, 9, 15, 11, 6, 7, 13, 5, 16, 10, 4, 3, 12, 14],
  // turtle
  10: [8, 6, 3, 15, 12, 9, 4, 2, 0, 13, 5, 14, 1, 10, 7, 11],
  // rocket
  11: [0, 1, 13, 2, 6, 4, 7, 5, 14, 12, 8, 15, 9, 10, 11, 3],
  // die
  12: [6, 4, 5, 2, 0, 7, 1, 3, 8],
  // fish
  13: [4, 8, 0, 2, 9, 3, 7, 5, 6, 1],
  // fir
  14: [6, 3, 9, 8, 0, 7, 2, 4, 5, 10, 1],
  // brooch
  15: [6, 17, 10, 3, 4, 2, 14, 21, 12, 18, 22, 9, 0, 20, 15, 11, 8, 13, 7, 19, 23, 5, 16, 1],
  // pinwheel
  16: [4, 2, 5, 7, 8, 3, 1, 6, 0],
  // heart
  17: [9, 7, 11, 5, 6, 1, 10, 0, 4, 2, 3, 8],
  // dog
  18: [1, 10, 9, 14, 2, 4, 13, 5, 12, 18, 17, 15, 16, 11, 3, 8, 7, 6, 0],
  // snowflake
  19: [12, 1, 2, 3, 4, 5, 0, 16, 20, 11, 7, 18, 9, 15, 19, 10, 8, 14, 6, 17, 13],
  // blossom
  20: [6, 11, 3, 0, 9, 1, 5, 4, 2, 10, 8, 7],
  // hammock
  map6001: [1, 2, 0, 3],
  // hut
  map6002: [2, 0, 3, 4, 1],
  // fish on a line
  map6003: [1, 3, 0, 5, 4, 2],
};

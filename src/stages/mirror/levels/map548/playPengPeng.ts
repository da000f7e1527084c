import { type Action, moveTo, type Node, on } from '@/engine';

const JOLTS = [
  [5, 7],
  [-6, 7],
  [-13, 3],
  [3, -6],
  [-5, 5],
  [2, -8],
  [-8, -10],
  [3, 10],
];
const SHAKES = {
  strong: [...JOLTS, ...JOLTS],
  medium: [
    [-6, 7],
    [5, 7],
    [3, -6],
    [-13, 3],
    [5, 7],
  ],
  light: [
    [5, 7],
    [-6, 7],
    [3, -6],
  ],
};

/** The room shakes under a landing. */
export const playPengPeng = (camera: Node, how: keyof typeof SHAKES): Action =>
  on(camera, ...[...SHAKES[how], [0, 0]].map(([x, y]) => moveTo(0.03, x, y)));

import { type Action, call, moveTo, type Node, on } from '@/engine';
import { CustomTween } from '@/framework';

/** Seconds of each jolt. */
const STEP = 0.03;
const JOLTS = {
  medium: [
    [-6, 7],
    [5, 7],
    [3, -6],
    [-13, 3],
    [5, 7],
    [0, 0],
  ],
  light: [
    [5, 7],
    [-6, 7],
    [3, -6],
    [0, 0],
  ],
};

/** The room shakes under a landing. */
export const playPengPeng = (camera: Node, how: 'strong' | keyof typeof JOLTS): Action =>
  how === 'strong'
    ? call(() => CustomTween.shake1(camera, STEP))
    : on(camera, ...JOLTS[how].map(([x, y]) => moveTo(STEP, x, y)));

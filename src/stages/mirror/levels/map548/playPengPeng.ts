import { type Action, call, delay, moveTo, type Node, on, repeat, seq } from '@/engine';
import { CustomTween } from '@/framework';

/** Seconds of each jolt. */
const STEP = 0.03;
const LONG_SHAKE = 9 * STEP;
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
    ? repeat(
        2,
        seq(
          call(() => CustomTween.shake1(camera, STEP)),
          delay(LONG_SHAKE),
        ),
      )
    : on(camera, ...JOLTS[how].map(([x, y]) => moveTo(STEP, x, y)));

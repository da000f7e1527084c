import {
  type Action,
  all,
  delay,
  fadeOut,
  forever,
  jumpBy,
  rotateTo,
  seq,
  tweenBy,
  tweenFloat,
} from '@/engine';
import { Tools } from '@/framework';
import { sound } from '@/level/kit';
import type { Pair } from './Pair';

/** A cloud that has passed this x comes in again at the other side. */
const FAR = 300;
/** Seconds and pixels of a cloud's way up and down. */
const BOBBING = [
  [1, 5],
  [1.6, -7],
  [1.2, 6],
  [1, -4],
];

/** Both pictures act, but only the left one is heard. */
export const soundOnce = (side: number, soundId: number): Action =>
  sound(side === 0 ? soundId : null);

/** Clouds go to the right at so many px/s, and bob. Twins begin together, or that would be a difference. */
export function drift(clouds: Pair, speed: number): void {
  const wait = Tools.random(1, 10) / 10;
  const bob = () => seq(...BOBBING.map(([seconds, y]) => tweenBy(seconds, { y })));
  clouds.run(() => [delay(wait), forever(bob())]);
  clouds.run((cloud) => {
    const from = cloud.x + FAR;
    const round = tweenFloat((2 * FAR) / speed, 0, 2 * FAR, (way) => {
      cloud.x = ((from + way) % (2 * FAR)) - FAR;
    });
    return [forever(round)];
  });
}

/** Pulled out of the ground, it hops aside and fades. */
export const uproot = (): Action =>
  seq(all(jumpBy(0.3, 40, 10, 50), rotateTo(0.3, -30)), fadeOut(0.3));

/** Through these angles, a tenth of a second for each. */
export const swing = (...angles: number[]): Action =>
  seq(...angles.map((angle) => rotateTo(0.1, angle)));

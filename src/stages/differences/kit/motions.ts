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
  tweenTo,
} from '@/engine';
import { Tools } from '@/framework';
import { sound } from '@/level/kit';
import type { Pair } from './Pair';

/** A cloud that has passed this x comes in again at the other side. */
const FAR = 300;
/** One that shall be seen whole turns round here. */
const IN_SIGHT = 170;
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

/** Clouds go to the right at so many px/s, and bob. */
export function drift(clouds: Pair, speed: number): void {
  bobUpAndDown(clouds);
  clouds.run((cloud) => {
    const from = cloud.x + FAR;
    const round = tweenFloat((2 * FAR) / speed, 0, 2 * FAR, (way) => {
      cloud.x = ((from + way) % (2 * FAR)) - FAR;
    });
    return [forever(round)];
  });
}

/** The same for clouds that are to be found: they turn round before the frame would cut them. */
export function driftInSight(clouds: Pair, speed: number): void {
  bobUpAndDown(clouds);
  clouds.run((cloud) => {
    const go = (from: number, to: number) => tweenTo(Math.abs(to - from) / speed, { x: to });
    const toAndFro = seq(go(IN_SIGHT, -IN_SIGHT), go(-IN_SIGHT, IN_SIGHT));
    return [go(cloud.x, IN_SIGHT), forever(toAndFro)];
  });
}

/** Twins begin together, or that would be a difference. */
function bobUpAndDown(clouds: Pair): void {
  const wait = Tools.random(1, 10) / 10;
  const bob = () => seq(...BOBBING.map(([seconds, y]) => tweenBy(seconds, { y })));
  clouds.run(() => [delay(wait), forever(bob())]);
}

/** Pulled out of the ground, it hops aside and fades. */
export const uproot = (): Action =>
  seq(all(jumpBy(0.3, 40, 10, 50), rotateTo(0.3, -30)), fadeOut(0.3));

/** Through these angles, a tenth of a second for each. */
export const swing = (...angles: number[]): Action =>
  seq(...angles.map((angle) => rotateTo(0.1, angle)));

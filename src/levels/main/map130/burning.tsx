import {
  type Action,
  all,
  delay,
  destroySelf,
  fadeIn,
  fadeOut,
  instantiate,
  later,
  meanwhile,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  show,
} from '@/engine';
import { sound } from '@/level/kit';
import { Flame } from '@/level/kit/fire';

const CATCH_SOUND = 312;

type Place = readonly [x: number, y: number, scale: number];

const makeFire = (parent: Node, [x, y, scale]: Place, life: number): Action =>
  later(() => {
    const flame = parent.addChild(instantiate(<Flame x={x} y={y} scale={0} />));
    const flare = [scaleTo(0.15, 1.2 * scale), scaleTo(0.1, 0.9 * scale), scaleTo(0.05, scale)];
    return meanwhile(on(flame, ...flare, delay(life - 0.3), scaleTo(0.2, 0), destroySelf()));
  });

/** A thing burns for so many seconds; its flames outlast them a little. */
export const burn = (thing: Node, seconds: number, ...flames: Place[]): Action =>
  seq(
    sound(CATCH_SOUND),
    ...flames.map((place) => makeFire(thing, place, seconds + 0.3)),
    delay(seconds),
  );

export const char = (whole: Node, burnt: Node): Action =>
  all(on(whole, fadeOut(0.5)), on(burnt, put({ opacity: 0 }), show(), fadeIn(0.5)));

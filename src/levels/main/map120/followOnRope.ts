import {
  type Action,
  all,
  call,
  delay,
  later,
  on,
  put,
  repeat,
  rotateTo,
  seq,
  tweenTo,
} from '@/engine';
import { appear, cutScene, sound, splash, vanish } from '@/level/kit';
import { plunge } from '@/sets/fishing';
import { SURFACE } from './layout';
import type { map120 } from './map120';

/** On the line, from its first step to the one too many. */
const ROPE = { from: -100, to: 40, y: 136 };
/** Below this height it has lost its footing. */
export const FALLING = ROPE.y - 20;
const SECONDS = { hidden: 1.1, walk: 3, aghast: 0.7, sulk: 2.5 };
/** Degrees to which it sways, and the seconds of a step. */
const SWAY = { angle: 9, step: 0.375 };
const SOUND = { step: 121 };
const TRIES = 3;

/** The shark comes after him over the line, until it has had enough. */
export function followOnRope(level: map120): void {
  const { nodeShark: shark, nodeAcrobat: acrobat } = level;
  const sway = seq(rotateTo(SWAY.step, SWAY.angle), rotateTo(SWAY.step, -SWAY.angle));
  const fall = (): Action =>
    all(plunge(acrobat, SURFACE - 220, SURFACE), on(acrobat, rotateTo(1, -200)));
  cutScene(
    level,
    repeat(
      TRIES,
      seq(
        delay(SECONDS.hidden),
        call(() => splash(shark)),
        vanish(shark),
        on(acrobat, put({ x: ROPE.from, y: ROPE.y, angle: 0 })),
        appear(acrobat),
        sound(SOUND.step),
        all(
          on(acrobat, tweenTo(SECONDS.walk, { x: ROPE.to })),
          on(acrobat, repeat(SECONDS.walk / SWAY.step / 2, sway)),
        ),
        on(acrobat, rotateTo(SECONDS.aghast, -24)),
        later(fall),
        vanish(acrobat),
        appear(shark),
        delay(SECONDS.sulk),
      ),
    ),
  );
}

import { type Action, call, delay, easeIn, meanwhile, type Node, on, seq, tweenTo } from '@/engine';
import { stageOf } from '@/level/kit/actors/actor';
import { vanish } from '@/level/kit/cutscene/steps';
import { splash } from '@/level/kit/sea/splash';

/** Seconds of a fall, and until it meets the water. */
const FALL = 1;
const SPLASH_AFTER = 0.8;

/** A thing that begins to fall now makes its splash in water of that height. */
const splashLater = (thing: Node, surface: number): Action =>
  seq(
    delay(SPLASH_AFTER),
    call(() => {
      const { y } = stageOf(thing).convertToWorldSpaceAR({ x: 0, y: surface });
      splash(thing, { at: { x: thing.worldPosition.x, y } });
    }),
  );

/** A thing falls to a `y` of its parent, into water whose surface lies at that height of the level. */
export const plunge = (thing: Node, y: number, surface: number): Action =>
  seq(meanwhile(splashLater(thing, surface)), on(thing, tweenTo(FALL, { y }).ease(easeIn(1.5))));

/** The same, and it is never seen again. Its parent lies where the level does. */
export const sink = (thing: Node, surface: number): Action =>
  seq(plunge(thing, surface - 50 - (1 - thing.anchorY) * thing.height, surface), vanish(thing));

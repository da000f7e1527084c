import {
  call,
  delay,
  forever,
  jumpTo,
  put,
  rotateTo,
  scaleTo,
  seq,
  tweenTo,
  type Vec2,
} from '@/engine';
import { Tools } from '@/framework';
import { type DifferencesLevel, drift, type Pair, soundOnce } from '@/stages/differences/kit';

const BAT_SOUND = 210;
/** px/s of the clouds. */
const WIND = 50;
/** The furball sinks at so many px/s between these heights, at most so far from the middle. */
const SINKING = { speed: 50, top: 500, bottom: -300, aside: 100 };

const twinkle = (seconds: number, small: number) =>
  forever(seq(scaleTo(seconds, small), scaleTo(seconds, 0.5)));

const rockToAndFro = (seconds: number) =>
  forever(seq(rotateTo(seconds, 20), rotateTo(seconds, -20)));

/** All that moves in the night and counts for nothing. */
export function stirSky(level: DifferencesLevel): void {
  level.pair('nodeStar#').run(() => [twinkle(0.3, 0.35)]);
  level.pair('nodeMoon#').run(() => [rockToAndFro(0.7)]);
  for (const group of level.pair('nodeStartArr#').both) {
    for (const [i, star] of group.children.entries()) {
      star.runAction(twinkle(0.2 + i / 10, 0.15 + i / 10));
    }
  }
  drift(level.pair('nodeYun#'), WIND);
  flutter(level.pair('nodeBianFu#'));
  const gliders = level.pair('nodeSan#');
  gliders.run(() => [rockToAndFro(1)]);
  sink(gliders, gliders.left.position);
}

function flutter(bats: Pair): void {
  const { x, y } = bats.left;
  bats.run((_, side) => [
    forever(
      seq(
        soundOnce(side, BAT_SOUND),
        put({ scaleX: 1 }),
        jumpTo(3, x - 600, y + 200, -100),
        delay(1),
        put({ scaleX: -1 }),
        jumpTo(3, x + 600, y - 200, 100),
        delay(1.5),
      ),
    ),
  ]);
}

function sink(gliders: Pair, from: Vec2): void {
  const { speed, top, bottom, aside } = SINKING;
  const again = () => sink(gliders, { x: Tools.random(-aside, aside), y: top });
  gliders.set({ position: from });
  gliders.run((glider) => [
    tweenTo((from.y - bottom) / speed, { y: bottom }),
    call(() => glider === gliders.right && again()),
  ]);
}

import {
  type Action,
  all,
  backIn,
  delay,
  destroySelf,
  jumpBy,
  meanwhile,
  type Node,
  on,
  rotateBy,
  scaleTo,
} from '@/engine';
import {
  appear,
  GROUND_Y,
  hopTo,
  hush,
  play,
  playOnce,
  pose,
  say,
  stageOf,
  vanish,
  warn,
} from '@/level/kit';

/** Pixels, and px/s. */
const ROLL = { way: -1000, speed: 350 };
const ABOVE_HAT = { x: 0, y: 124 };
/** Pixels from its owner, and the hop there. */
const HAT_FALL = { behind: 125, hop: { y: GROUND_Y + 20, seconds: 0.5, height: 110, angle: 0 } };

/** The first number pops up, the others take its place, a second apart. */
const count = (who: Node, [first, ...rest]: string[]): Action[] => [
  say(who, first, { stays: true, at: ABOVE_HAT }),
  ...rest.flatMap((number) => [
    delay(1),
    say(who, number, { stays: true, open: 0, at: ABOVE_HAT }),
  ]),
];

/** Back to back they count down from five, and she leaves out two numbers. Over when she has turned round. */
export const countDown = (hero: Node, girl: Node, glasses: Node): Action[] => [
  pose(hero, 'zhuanshen01', 'idle2'),
  play(girl, 'zhuanshen01', 'idle2'),
  meanwhile(delay(11 / 30), vanish(glasses)),
  meanwhile(
    ...count(hero, ['5', '4', '3']),
    delay(1),
    say(hero, '2', { hold: 0.7, open: 0, close: 0, at: ABOVE_HAT }),
    warn(hero, { hold: 0.3, shrink: scaleTo(0.3, 0).ease(backIn) }),
  ),
  ...count(girl, ['5', '4', '3', '0']),
  meanwhile(playOnce(girl, 'zhuanshen02')),
  hush(girl),
  delay(0.4),
  appear(glasses),
  delay(7 / 30),
];

/** No duel without it. */
export function rollBy(tumbleweed: Node): Action {
  const seconds = Math.abs(ROLL.way) / ROLL.speed;
  return meanwhile(
    on(tumbleweed, all(jumpBy(seconds, ROLL.way, 0, 26, 5), rotateBy(seconds, 900)), destroySelf()),
  );
}

/** It lands behind whoever falls, or its brim would stick in the ground. */
export function loseHat(hat: Node, who: Node): Action {
  const x = who.x + Math.sign(who.x) * HAT_FALL.behind;
  return meanwhile(hopTo(hat, stageOf(who), { x, ...HAT_FALL.hop }));
}

import {
  type Action,
  all,
  call,
  delay,
  fadeOut,
  jumpTo,
  type Node,
  on,
  seq,
  tweenBy,
  tweenTo,
} from '@/engine';
import { play } from '@/level/kit/actors/acting';
import { figureOf, setBodily } from '@/level/kit/actors/actor';
import { withLoop } from '@/level/kit/cutscene/steps';
import { POOL } from './Pool';

const HOP = { wait: 0.4, seconds: 0.7, x: 160, height: 150 };
const FLOOD_SOUND = 111;

/** The exit grows legs and hops onto the far bank. Nobody catches it on its way. */
export const hopAshore = (door: Node): Action =>
  seq(
    call(() => setBodily(door, false)),
    call(() => figureOf(door)!.setMix('idle', 'idle2', 0.2)),
    play(door, 'idle2'),
    delay(HOP.wait),
    play(door, 'jump01', 'jump02'),
    on(door, jumpTo(HOP.seconds, HOP.x, POOL.rim, HOP.height)),
    play(door, 'idle'),
    call(() => setBodily(door, true)),
  );

/** These rise to the rim of the pool, to the sound of running water. */
export const flood = (rising: Node[], seconds = 1.5): Action =>
  withLoop(FLOOD_SOUND, all(...rising.map((node) => on(node, tweenTo(seconds, { y: POOL.rim })))));

export const popCork = (cork: Node): Action =>
  on(cork, all(tweenBy(0.5, { x: 100, y: 150, angle: -90 }), fadeOut(0.25)));

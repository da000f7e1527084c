import { call, type Node, on, rotateBy, seq, tweenTo, until } from '@/engine';
import { cutScene, overlaps, remark, type Saying, splash } from '@/level/kit';
import { plunge } from '@/sets/fishing';
import { AFLOAT, SURFACE } from './layout';

/** Seconds in which what was thrown back comes to where it was. */
const DRIFT = 2;

/** It falls into the sea and drifts to this x. On the thing itself, so that this ends when it is caught again. */
export function throwBack(thing: Node, x: number): void {
  thing.runAction(seq(plunge(thing, AFLOAT, SURFACE), tweenTo(DRIFT, { x })));
}

/** Pixels from its middle up to the tail of its excuse, above who comes down there, and from him to his side. */
const EXCUSE = { above: 112, aside: 34 };

/** Who jumps onto it gets no foothold, but an excuse. */
export function capsizeUnder(hero: Node, thing: Node, excuse: string, when: () => boolean): void {
  cutScene(
    thing.parent!,
    until(() => when() && overlaps(hero, thing)),
    call(() => splash(thing)),
    call(() => remark(thing, excuse, undefined, besideHim(hero, thing))),
    on(thing.children[0], rotateBy(0.5, 360)),
  );
}

/** From the middle comes the shark, which has something to say, too. */
function besideHim(hero: Node, thing: Node): Saying {
  const side = Math.sign(thing.x);
  const at = { x: hero.x - thing.x + side * EXCUSE.aside, y: EXCUSE.above };
  return { at, toThe: side < 0 ? 'left' : 'right' };
}

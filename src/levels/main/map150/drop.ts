import { call, easeIn, hide, meanwhile, type Node, seq, tweenTo, until } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import { footOf, remark, splash, startOver } from '@/level/kit';
import { RIVER } from './layout';

/** Heights at which things come to rest on the bank, and in the river. */
export const FLOOR = -125;
const DEEP = -600;
/** px/s, on average. */
const FALLING = 200;

/** Where a finger may carry things. */
export const WITHIN_REACH = { left: -470, right: 470, top: 230 };

/** A thing that is let go falls onto the bank, or into the river for good. */
export function drop(thing: Node, underwater: Node, landed = () => {}): void {
  const fallTo = (y: number) => tweenTo(Math.abs(thing.y - y) / FALLING, { y }).ease(easeIn(3));
  if (thing.x <= RIVER.from) {
    thing.runAction(seq(fallTo(FLOOR + footOf(thing)), call(landed)));
    return;
  }
  const sunk = () => {
    splash(thing);
    remark(levelOf(thing).nodeRole, startOver('掉河里了……只好重来'), 2);
  };
  thing.moveInto(underwater);
  thing.runAction(
    seq(
      meanwhile(
        until(() => thing.y < RIVER.y),
        call(sunk),
      ),
      fallTo(DEEP),
      hide(),
    ),
  );
}

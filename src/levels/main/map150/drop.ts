import { call, easeIn, hide, jumpTo, meanwhile, type Node, seq, tweenTo, until } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import { footOf, remark, splash, startOver } from '@/level/kit';
import { RIVER } from './layout';
import { Voyage } from './Voyage';

/** Heights at which things come to rest on the bank, and in the river. */
export const FLOOR = -125;
const DEEP = -600;
/** px/s, on average. */
const FALLING = 200;

/** Where a finger may carry things. */
export const WITHIN_REACH = { left: -470, right: 470, top: 230 };

/** x at which what the boat throws back comes down, and how high and long it flies. */
const THROWN_BACK = { x: RIVER.from - 30, height: 60, seconds: 0.5 };

/** A thing that is let go falls onto the bank, or into the river for good. The boat at the bank keeps nothing. */
export function drop(thing: Node, underwater: Node, landed = () => {}): void {
  const fallTo = (y: number) => tweenTo(Math.abs(thing.y - y) / FALLING, { y }).ease(easeIn(3));
  if (thing.x <= RIVER.from) {
    thing.runAction(seq(fallTo(FLOOR + footOf(thing)), call(landed)));
    return;
  }
  if (levelOf(thing).getComponentInChildren(Voyage)!.isUnder(thing)) {
    const { x, height, seconds } = THROWN_BACK;
    remark(levelOf(thing).nodeRole, '船太晃，放不稳！\n得有人扶着', 2);
    thing.runAction(seq(jumpTo(seconds, x, FLOOR + footOf(thing), height), call(landed)));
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

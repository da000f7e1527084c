import {
  type Action,
  all,
  call,
  delay,
  fadeIn,
  fadeOut,
  forever,
  type Node,
  put,
  seq,
  tweenBy,
} from '@/engine';
import { Tools } from '@/framework';

/** The wisps, which are the node's children, rise from a head under the hood: once, or again and again. */
export const steam = (wisps: Node, head: Node, bForGood = false): Action =>
  call(() => {
    wisps.setPosition(head.x, head.y + 100);
    for (const wisp of wisps.children) {
      const rise = seq(
        put({ y: 0 }),
        all(tweenBy(1.2, { y: Tools.random(30, 40) }), seq(fadeIn(0.3), delay(0.6), fadeOut(0.3))),
      );
      wisp.stopAllActions();
      wisp.runAction(bForGood ? forever(seq(rise, delay(1))) : rise);
    }
  });

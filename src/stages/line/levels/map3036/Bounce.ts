import { type Collider, type Contact, elasticOut, scaleTo, seq, type Vec2 } from '@/engine';
import { CountedTrigger } from '@/level/components/CountedTrigger';
import { bodyOf } from '@/stages/line/kit';

/** px/s² at which an egg falls. */
const GRAVITY = 960;

/** Throws the hero to one place, however he has come down on its node. */
export class Bounce extends CountedTrigger {
  to: Vec2 = { x: 0, y: 0 };
  /** Of his flight. */
  seconds = 1;

  override _answer(contact: Contact, _self: Collider, { node: egg }: Collider): void {
    const { node, to, seconds } = this;
    contact.disabled = true;
    bodyOf(egg).linearVelocity = {
      x: (to.x - egg.x) / seconds,
      y: (to.y - egg.y) / seconds + (GRAVITY * seconds) / 2,
    };
    node.children[0].runAction(seq(scaleTo(0.06, 1.1, 0.6), scaleTo(0.5, 1).ease(elasticOut)));
  }
}

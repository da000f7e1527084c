import { type Collider, Component, type Contact, call, delay, seq } from '@/engine';
import { setBodily } from '@/level/kit';
import { screen } from '@/shell/frame/screen';
import { bodyOf, MeetsStrokes } from '@/stages/line/kit';

/** A rubber cup doesn't glance off: it stops and drops. */
const SPENT = { bullet: false, gravityScale: 6, linearDamping: 6, angularDamping: 2 };
/** Seconds after that in which it has come to rest. From then on it is a mere picture, for a heap of bodies is dear. */
const DROPS = 2.5;

/** Flies straight until it hits something, and is gone once it has left the screen. */
export class Plunger extends Component {
  override onBeginContact(contact: Contact, self: Collider, other: Collider): void {
    this.onPreSolve(contact, self, other);
    const body = bodyOf(this.node);
    if (contact.disabled || !body.bullet) return;
    Object.assign(body, SPENT);
    this.node.runAction(
      seq(
        delay(DROPS),
        call(() => setBodily(this.node, false)),
      ),
    );
  }

  /** A heap of them would be a ramp over any shield. */
  override onPreSolve(contact: Contact, _self: Collider, other: Collider): void {
    const { node } = other;
    if (node.getComponent(Plunger) || node.getComponent(MeetsStrokes)) contact.disabled = true;
  }

  override update(): void {
    const { x, y, width } = this.node;
    const isOut = (at: number, span: number) => Math.abs(at) > span / 2 + width;
    if (isOut(x, screen.fullWidth) || isOut(y, screen.fullHeight)) this.node.destroy();
  }
}

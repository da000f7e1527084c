import { type Collider, Component, type Contact } from '@/engine';
import { bodyOf } from '@/stages/line/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';

/** Kilograms, about 300 px of ink, from which a stroke stands its ground. */
const HEAVY = 72;
/** px/s and degrees/s: over the pack's heads. */
const TOSS = { linearVelocity: { x: -120, y: 420 }, angularVelocity: 400 };

/** Tosses a light stroke out of the way. Merely pushed, a short wall would stay upright for just long enough. */
export class Trample extends Component {
  override onPreSolve(contact: Contact, _self: Collider, { node }: Collider): void {
    if (!node.getComponent(PhysicLine) || bodyOf(node).mass >= HEAVY) return;
    contact.disabled = true;
    Object.assign(bodyOf(node), TOSS);
  }
}

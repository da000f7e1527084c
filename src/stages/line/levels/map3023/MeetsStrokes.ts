import { type Collider, Component, type Contact } from '@/engine';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';

/** Strokes lie on its node; everything else passes through. */
export class MeetsStrokes extends Component {
  override onPreSolve(contact: Contact, _self: Collider, { node }: Collider): void {
    if (!node.getComponent(PhysicLine)) contact.disabled = true;
  }
}

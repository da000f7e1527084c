import { type Collider, Component, type Contact } from '@/engine';
import { ScreenEdge } from '@/level/kit/place/ScreenEdge';

/** Lies half outside of the screen on some windows, and falls there all the same: the wall would shove it inwards. */
export class FallsAtEdge extends Component {
  override onPreSolve(contact: Contact, _self: Collider, other: Collider): void {
    if (other.node.getComponent(ScreenEdge)) contact.disabled = true;
  }
}

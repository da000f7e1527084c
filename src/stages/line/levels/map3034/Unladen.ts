import { type Collider, Component, type Contact, type Node } from '@/engine';

/** A wheel that leaves without its load. */
export class Unladen extends Component {
  load: readonly Node[] = [];

  onBeginContact(contact: Contact, self: Collider, other: Collider): void {
    this.onPreSolve(contact, self, other);
  }

  onPreSolve(contact: Contact, _self: Collider, other: Collider): void {
    if (this.load.includes(other.node)) contact.disabled = true;
  }
}

import { type Collider, Component, type Contact, RigidBody } from '@/engine';
import { FAT_RADIUS } from '@/sets/feast';

/** The fat hero rolls at the speed that he is given, and nothing but the ground holds him. */
export class Rolling extends Component {
  push(x: number, y = 0): void {
    const body = this.node.getComponent(RigidBody)!;
    body.linearVelocity = { x, y };
    body.angularVelocity = ((-x / FAT_RADIUS) * 180) / Math.PI;
  }

  override onPreSolve(contact: Contact, _self: Collider, other: Collider): void {
    if (other.node.name !== 'groud') contact.disabled = true;
  }
}

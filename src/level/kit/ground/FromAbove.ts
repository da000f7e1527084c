import { type Collider, Component, type Contact } from '@/engine';
import { mgrGame } from '@/level/mgrGame';

/** The hero passes from below and from the side, and stands on it when he comes from above. It may slope. */
export class FromAbove extends Component {
  /** Pixels by which his feet may miss the surface; it lifts him onto it. */
  tolerance = 22;

  override onBeginContact(contact: Contact, self: Collider, other: Collider): void {
    this._letPass(contact, self, other);
  }

  override onPreSolve(contact: Contact, self: Collider, other: Collider): void {
    this._letPass(contact, self, other);
  }

  private _letPass(contact: Contact, self: Collider, hero: Collider): void {
    if (!mgrGame.isTargetHero(hero)) return;
    const { a, b } = this.node.worldTransform;
    const { x, y } = self.body!.place;
    const feet = hero.node.worldPosition;
    const depth = y + ((feet.x - x) * b) / a - feet.y;
    if (depth > this.tolerance) contact.disabled = true;
  }
}

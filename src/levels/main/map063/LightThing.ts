import { type Collider, type Contact, RigidBody } from '@/engine';
import { LetHeroPass } from '@/level/kit';

/** Only the ground holds it. Crates fall past it and break, and in a hand it shoves nothing. */
export class LightThing extends LetHeroPass {
  override onBeginContact(contact: Contact, _self: Collider, other: Collider): void {
    if (isLoose(other)) contact.disabled = true;
  }

  override onPreSolve(contact: Contact, _self: Collider, other: Collider): void {
    if (isLoose(other)) contact.disabled = true;
  }
}

const isLoose = ({ node }: Collider) => node.getComponent(RigidBody)?.type !== 'static';

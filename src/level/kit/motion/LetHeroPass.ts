import { type Collider, Component, type Contact } from '@/engine';
import { mgrGame } from '@/level/mgrGame';

/** The hero touches its body, but isn't stopped by it. */
export class LetHeroPass extends Component {
  override onBeginContact(contact: Contact, _self: Collider, other: Collider): void {
    if (mgrGame.isTargetHero(other)) contact.disabled = true;
  }

  override onPreSolve(contact: Contact, _self: Collider, other: Collider): void {
    if (mgrGame.isTargetHero(other)) contact.disabled = true;
  }
}

import type { Collider, Contact } from '@/engine';
import { isHero } from './isHero';
import { NoFoothold } from './NoFoothold';

/** The hero touches its body, but isn't stopped by it. */
export class LetHeroPass extends NoFoothold {
  override onBeginContact(contact: Contact, _self: Collider, other: Collider): void {
    if (isHero(other)) contact.disabled = true;
  }

  override onPreSolve(contact: Contact, _self: Collider, other: Collider): void {
    if (isHero(other)) contact.disabled = true;
  }
}

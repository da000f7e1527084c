/*
 * Switches off contacts with the hero alone; whatever else meets the body still collides with it.
 */
import type { Collider, Contact } from '@/engine';
import { NoFoothold } from '@/level/hero/NoFoothold';
import { mgrGame } from '@/level/mgrGame';

/** The hero touches its body, but isn't stopped by it. */
export class LetHeroPass extends NoFoothold {
  override onBeginContact(contact: Contact, _self: Collider, other: Collider): void {
    if (mgrGame.isTargetHero(other)) contact.disabled = true;
  }

  /**
   * Repeated before solving, so that the contact is not left to the first touch alone.
   */
  override onPreSolve(contact: Contact, _self: Collider, other: Collider): void {
    if (mgrGame.isTargetHero(other)) contact.disabled = true;
  }
}

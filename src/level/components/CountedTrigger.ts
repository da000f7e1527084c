import type { Collider, Contact } from '@/engine';
import { ComponentBase } from '@/framework';
import { isHero } from '../hero/isHero';

/** Does something when its body is touched, so many times and no more. */
export abstract class CountedTrigger extends ComponentBase {
  /** Touches that count; -1 for all. */
  count = -1;
  _curCount = 0;

  override onBeginContact(contact: Contact, self: Collider, other: Collider): void {
    if (!this._minds(other)) return;
    if (this.count !== -1 && this._curCount >= this.count) return;
    this._curCount++;
    this._answer(contact, self, other);
  }

  /** Whose touch it is about. */
  _minds(other: Collider): boolean {
    return isHero(other);
  }

  abstract _answer(contact: Contact, self: Collider, other: Collider): void;
}

/*
 * Keeps the door's `GameBodyMsg` disabled while no platform touches it. Contacts keep a count of
 * platforms and remember the hero's collider; the first platform enables the message, the last to
 * leave disables it.
 */
import { type Collider, Component, type Contact } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { mgrGame } from '@/level/mgrGame';
import { wobble } from '@/level/motion/wobble';
import { TRIED } from '@/level/touch/AnswersTry';

/** A door in the air is no way out: its message waits until it stands, and then counts whoever is there. */
export class OnlyOnGround extends Component {
  /**
   * Platforms touched now. A second one takes it from 1 to 2 and changes nothing; only a return to
   * 0 disables the message.
   */
  private _supports = 0;
  private _visitor: Collider | null = null;

  override onLoad(): void {
    this._message.enabled = false;
  }

  private get _message(): GameBodyMsg {
    return this.node.getComponent(GameBodyMsg)!;
  }

  override onBeginContact(contact: Contact, self: Collider, other: Collider): void {
    if (mgrGame.isTargetHero(other)) this._receive(other);
    if (other.node.group !== NodeGroup.platform || ++this._supports > 1) return;
    this._message.enabled = true;
    // The hero touched the door before it stood, so his contact is passed on here, with his
    // collider instead of the platform's.
    if (this._visitor) this._message.onBeginContact(contact, self, this._visitor);
  }

  private _receive(hero: Collider): void {
    this._visitor = hero;
    if (this._supports > 0) return;
    wobble(this.node);
    this.node.emit(TRIED);
  }

  override onEndContact(_contact: Contact, _self: Collider, other: Collider): void {
    if (other === this._visitor) this._visitor = null;
    if (other.node.group !== NodeGroup.platform) return;
    if (--this._supports === 0) this._message.enabled = false;
  }
}

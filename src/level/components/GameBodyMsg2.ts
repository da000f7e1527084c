/*
 * Turns the start and the end of a contact into two messages, both sent through one helper that
 * lets only the hero pass. It keeps no state, so a further contact with him sends again.
 */
import type { Collider, Contact } from '@/engine';
import { ComponentBase } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { isHero } from '../hero/isHero';

/** An area: sends one message when the hero enters it and another when he leaves. */
export class GameBodyMsg2 extends ComponentBase {
  /**
   * Left as they are, both ids are `end`, and leaving sends the same message as entering.
   */
  msgIdIn: GameMsgIds = GameMsgIds.end;
  msgIdOut: GameMsgIds = GameMsgIds.end;

  override onBeginContact(_contact: Contact, self: Collider, other: Collider): void {
    this._tell(this.msgIdIn, self, other);
  }

  override onEndContact(_contact: Contact, self: Collider, other: Collider): void {
    this._tell(this.msgIdOut, self, other);
  }

  private _tell(msgId: GameMsgIds, selfCollider: Collider, other: Collider): void {
    if (isHero(other)) this.sendMsg<string>(GameMsgStrs[msgId], { selfCollider });
  }
}

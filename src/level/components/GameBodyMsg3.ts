import type { Collider, Contact } from '@/engine';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { CountedTrigger } from './CountedTrigger';

/** Sends a message when anything touches its body, be it the ground. */
export class GameBodyMsg3 extends CountedTrigger {
  msgId: GameMsgIds = GameMsgIds.end;

  override _minds(): boolean {
    return true;
  }

  override _answer(contact: Contact, selfCollider: Collider, otherCollider: Collider): void {
    this.sendMsg<string>(GameMsgStrs[this.msgId], { contact, selfCollider, otherCollider });
  }
}

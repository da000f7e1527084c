import type { Collider, Contact } from '@/engine';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { CountedTrigger } from './CountedTrigger';

/** Sends a message when the hero touches its body. As it comes, it is the goal of a level. */
export class GameBodyMsg extends CountedTrigger {
  msgId: GameMsgIds = GameMsgIds.end;

  override _answer(_contact: Contact, selfCollider: Collider): void {
    this.sendMsg<string>(GameMsgStrs[this.msgId], { selfCollider });
  }
}

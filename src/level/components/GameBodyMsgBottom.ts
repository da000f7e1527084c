/*
 * Adds a condition of place to the base class's choice of who counts, and answers with a message
 * that carries the block's own collider.
 */
import type { Collider, Contact } from '@/engine';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { isAtBottom } from '../touch/isAtBottom';
import { CountedTrigger } from './CountedTrigger';

/** Sends a message when the hero bumps its body from below. */
export class GameBodyMsgBottom extends CountedTrigger {
  msgId: GameMsgIds = GameMsgIds.end;

  override _minds(other: Collider): boolean {
    // The places are compared only for a body that the base class accepts.
    return super._minds(other) && isAtBottom(this.node, other.node);
  }

  override _answer(_contact: Contact, selfCollider: Collider): void {
    this.sendMsg<string>(GameMsgStrs[this.msgId], { selfCollider });
  }
}

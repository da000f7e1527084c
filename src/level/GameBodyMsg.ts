import type { Collider, Contact } from '@/engine';
import { ComponentBase } from '@/framework';
import { GameMsgIds, GameMsgStrs } from './GameMsgIds';
import { mgrGame } from './mgrGame';

/** Sends a message when the hero touches its body. As it comes, it is the goal of a level. */
export class GameBodyMsg extends ComponentBase {
  msgId: GameMsgIds = GameMsgIds.end;
  /** How many times; -1 for always. */
  count = -1;
  private _curCount = 0;

  override onBeginContact(_contact: Contact, selfCollider: Collider, other: Collider): void {
    if (!mgrGame.isTargetHero(other)) return;
    if (this.count !== -1 && this._curCount >= this.count) return;
    this._curCount++;
    this.sendMsg(GameMsgStrs[this.msgId] as string, { selfCollider });
  }
}

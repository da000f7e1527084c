import type { Collider, Contact } from '@/engine';
import { ComponentBase } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { mgrGame } from '../mgrGame';

/** A fire: tells when the hero or a crate gets into it, and when it gets out. */
export class GameFireMsg extends ComponentBase {
  msgId: GameMsgIds = GameMsgIds.fireBox;

  override onBeginContact(_contact: Contact, _self: Collider, otherCollider: Collider): void {
    this._tell({ otherCollider, star: true });
  }

  override onEndContact(_contact: Contact, _self: Collider, otherCollider: Collider): void {
    this._tell({ otherCollider, out: true });
  }

  private _tell(payload: { otherCollider: Collider; star?: true; out?: true }): void {
    const { otherCollider } = payload;
    if (!mgrGame.isTargetHero(otherCollider) && !mgrGame.isTargetBox(otherCollider)) return;
    this.sendMsg<string>(GameMsgStrs[this.msgId], payload);
  }
}

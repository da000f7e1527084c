/*
 * Reports contacts of the hero and of crates under a single message id, for coming and going
 * alike. Listeners tell the two apart by the payload: `star` is set on entry, `out` on exit.
 */
import type { Collider, Contact } from '@/engine';
import { ComponentBase } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { isHero } from '../hero/isHero';
import { GameBoxFall } from './GameBoxFall';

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
    // A crate is known by its component, so one that only reports its landings counts too.
    if (!isHero(otherCollider) && !otherCollider.node.getComponent(GameBoxFall)) return;
    this.sendMsg<string>(GameMsgStrs[this.msgId], payload);
  }
}

import type { Collider, Contact } from '@/engine';
import { ComponentBase, NodeGroup } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { watchDrops } from './drops';

declare module '@/framework' {
  interface Messages {
    GAME_BODY_FALL: { bodyRef: GameBodyFall };
  }
}

/** Tells when its body has hit the ground after the player dropped it from high enough. */
export class GameBodyFall extends ComponentBase {
  /** Height, counted from the middle of the screen, from which a drop counts. */
  limitHeight = 10000;
  _bCanSendMsg = false;

  override onLoad(): void {
    super.onLoad();
    watchDrops(this, (isHigh) => {
      this._bCanSendMsg = isHigh;
    });
  }

  override onBeginContact(_contact: Contact, _self: Collider, other: Collider): void {
    if (!this._bCanSendMsg || other.node.group !== NodeGroup.platform) return;
    this._bCanSendMsg = false;
    this.sendMsg(GameMsgStrs[GameMsgIds.bodyFall], { bodyRef: this });
  }
}

import type { Collider, Contact } from '@/engine';
import { ComponentBase, NodeGroup } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { burst, watchDrops } from './drops';

declare module '@/framework' {
  interface Messages {
    GAME_BOX_FALL: { boxRef: GameBoxFall };
  }
}

const BREAK_SOUND = 107;

/** A crate. Dropped from high enough, it breaks on the ground. */
export class GameBoxFall extends ComponentBase {
  /** Height, counted from the middle of the screen, from which a drop breaks it. */
  limitHeight = 10000;
  /** Reports its landings, but stays whole. */
  bOnlyFall = false;

  _bCanBroken = false;
  private _bBroken = false;

  get bBroken(): boolean {
    return this._bBroken;
  }
  set bBroken(bBroken: boolean) {
    this._bBroken = bBroken;
  }

  override onLoad(): void {
    super.onLoad();
    watchDrops(this, (isHigh) => {
      this._bCanBroken = isHigh;
    });
  }

  override onBeginContact(_contact: Contact, _self: Collider, other: Collider): void {
    if (this._bBroken || !this._bCanBroken) return;
    if (other.node.group === NodeGroup.platform) this.doBroken();
  }

  doBroken(): void {
    this.sendMsg(GameMsgStrs[GameMsgIds.boxFall], { boxRef: this });
    if (this.bOnlyFall) return;
    this._bBroken = true;
    burst(this.node, BREAK_SOUND);
  }
}

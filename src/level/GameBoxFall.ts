import type { Collider, Contact } from '@/engine';
import {
  ComponentBase,
  type EventTouchEx,
  NodeGroup,
  registerTouchHandler,
  Tools,
} from '@/framework';
import { mgrDirector } from '@/shell/mgrDirector';
import { mgrSound } from '@/shell/mgrSound';
import { playSpineOnce } from '@/shell/oneShots';
import { GameMsgIds, GameMsgStrs } from './GameMsgIds';

/** A crate. Dropped from high enough, it breaks on the ground. */
export class GameBoxFall extends ComponentBase {
  /** Height, counted from the middle of the screen, from which a drop breaks it. */
  limitHeight = 10000;
  /** Reports its landings, but stays whole. */
  bOnlyFall = false;

  private _bCanBroken = false;
  private _bBroken = false;

  get bBroken(): boolean {
    return this._bBroken;
  }
  set bBroken(bBroken: boolean) {
    this._bBroken = bBroken;
  }

  override onLoad(): void {
    super.onLoad();
    registerTouchHandler(this.node, (event) => this._onTouch(event));
  }

  private _onTouch(event: EventTouchEx): void {
    if (event.name === 'began') this._bCanBroken = false;
    if (event.name !== 'ended' && event.name !== 'cancelled') return;
    const place = mgrDirector.getRoot().convertToNodeSpaceAR(this.node.worldPosition);
    if (place.y >= this.limitHeight) this._bCanBroken = true;
  }

  override onBeginContact(_contact: Contact, _self: Collider, other: Collider): void {
    if (this._bBroken || !this._bCanBroken) return;
    if (other.node.group === NodeGroup.platform) this.doBroken();
  }

  doBroken(): void {
    this.sendMsg(GameMsgStrs[GameMsgIds.boxFall], { boxRef: this });
    if (this.bOnlyFall) return;
    this._bBroken = true;
    const { x, y } = Tools.getNodeWorldPosAR(this.node);
    const middle = y + (0.5 - this.node.anchorY) * this.node.height;
    this.node.active = false;
    playSpineOnce('ui_qiaomen', x, middle, 1, undefined, 'qiqiu');
    mgrSound.play(107);
  }
}

import type { PrefabElement, Vec2 } from '@/engine';
import { ComponentBase, type EventTouchEx, registerTouchHandler } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { wobble } from '../motion/wobble';
import { drip } from './waterDrop';

/** A tap that the player opens for good. Only the level can close it. */
export class GameWaterMaker2 extends ComponentBase {
  prefabRef: PrefabElement | null = null;
  /** Where drops come out, in this node's space. */
  initPos: Vec2 = { x: 0, y: 0 };
  bOpend = false;

  /** Seconds between two drops. */
  generateSpacing = 0.1;
  _pastTime = 0;

  override onLoad(): void {
    super.onLoad();
    registerTouchHandler(this.node, this._onTouch, this);
  }

  private _onTouch(event: EventTouchEx): void {
    if (event.isPull()) wobble(this.node);
    if (!event.isClick() || this.bOpend) return;
    this.bOpend = true;
    this.sendMsg(GameMsgStrs[GameMsgIds.water]);
  }

  override update(dt: number): void {
    if (!this.bOpend) return;
    this._pastTime += dt;
    if (this._pastTime <= this.generateSpacing) return;
    this._pastTime = 0;
    this.generate();
  }

  generate(): void {
    if (this.prefabRef) drip(this.node, this.prefabRef, this.initPos, 120);
  }
}

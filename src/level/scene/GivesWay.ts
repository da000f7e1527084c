import { app, ScreenTouch, scaleTo, type Vec2 } from '@/engine';
import { ComponentBase } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';

/**
 * Shrinks away when a finger comes down on it, for what it hides may be just what the player wants, and when a stroke
 * sets things in motion, for they may come there. Takes no touch.
 */
export class GivesWay extends ComponentBase {
  override onLoad(): void {
    super.onLoad();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.drawLineEnd]]: this._leave });
  }

  override onEnable(): void {
    app.events.on(ScreenTouch.start, this._onTouch, this);
  }

  override onDisable(): void {
    app.events.off(ScreenTouch.start, this._onTouch, this);
  }

  private _onTouch(at: Vec2): void {
    if (this.node.getBoundingBoxToWorld().contains(at)) this._leave();
  }

  private _leave(): void {
    this.node.stopAllActions();
    this.node.runAction(scaleTo(0.15, 0));
  }
}

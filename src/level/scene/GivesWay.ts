import { app, Component, ScreenTouch, scaleTo, type Vec2 } from '@/engine';

/** Shrinks away when a finger comes down on it, for what it hides may be just what the player wants. Takes no touch. */
export class GivesWay extends Component {
  override onEnable(): void {
    app.events.on(ScreenTouch.start, this._onTouch, this);
  }

  override onDisable(): void {
    app.events.off(ScreenTouch.start, this._onTouch, this);
  }

  private _onTouch(at: Vec2): void {
    const { node } = this;
    if (!node.getBoundingBoxToWorld().contains(at)) return;
    node.stopAllActions();
    node.runAction(scaleTo(0.15, 0));
  }
}

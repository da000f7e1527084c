import { RigidBody } from '@/engine';
import { ComponentBase, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';

/** px/s for a tap, and for each pixel that the finger takes it along. */
const TAP = 130;
const SWIPE = 3;
/** Pixels above its rest at which no push helps any more. */
const RISE = 128;

/** Hangs on a rope and swings for long. The player gives it a push: a swipe, or a tap into the way that it goes. */
export class Swing extends ComponentBase {
  /** px/s at its lowest; the higher it hangs, the less a push can do, so that it never goes over the top. */
  maxSpeed = 290;

  private _restY = 0;

  override onLoad(): void {
    super.onLoad();
    this._restY = this.node.y;
    this._body.linearDamping = 0.06;
    this._body.gravityScale = 1.5;
    this._push(40);
    registerTouchHandler(this.node, this._onTouch, this);
  }

  private get _body(): RigidBody {
    return this.node.getComponent(RigidBody)!;
  }

  private _onTouch(event: EventTouchEx): void {
    if (event.name === 'moved') this._push(event.getDeltaX() * SWIPE);
    else if (event.isClick()) this._push(this._body.linearVelocity.x < 0 ? -TAP : TAP);
  }

  private _push(speed: number): void {
    const { x, y } = this._body.linearVelocity;
    const share = Math.max(0, 1 - (this.node.y - this._restY) / RISE);
    const max = this.maxSpeed * Math.sqrt(share);
    this._body.linearVelocity = { x: Tools.clampf(x + speed, -max, max), y };
  }
}

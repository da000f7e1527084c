import { bind, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';

/** px/s² with which the lift sinks under the hero, and px/s with which it comes back without him. */
const SINK = 30;
const RETURN = 160;
/** Height of his feet above the lift up to which he stands on it. */
const STEP = 10;

/** 飞跃还是坠落 The lift can't carry the hero. A finger under it can, and takes him up to the ledge. */
export class map033 extends mapBase {
  nodeDoorEnd = bind();
  nodeLift = bind();

  private _restY = 0;
  private _speed = 0;
  private _bHeld = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._restY = this.nodeLift.y;
    registerTouchHandler(this.nodeLift, ({ name }) => {
      this._bHeld = name === 'began' || name === 'moved';
    });
  }

  override update(dt: number): void {
    super.update(dt);
    const { nodeLift, _restY } = this;
    const isSinking = !this._bHeld && this._isLoaded;
    this._speed = isSinking ? this._speed + SINK * dt : 0;
    if (isSinking) nodeLift.y -= this._speed * dt;
    else if (!this._bHeld) {
      nodeLift.y += Tools.clampf(_restY - nodeLift.y, -RETURN * dt, RETURN * dt);
    }
  }

  private get _isLoaded(): boolean {
    const { nodeRole, nodeLift } = this;
    const isAbove = Math.abs(nodeRole.x - nodeLift.x) < nodeLift.width / 2;
    return isAbove && Math.abs(nodeRole.y - nodeLift.y) < STEP;
  }
}

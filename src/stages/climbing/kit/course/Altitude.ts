import { Component } from '@/engine';
import { Tools } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';

/** Seconds in which one view gives way to the other. */
const CHANGE = 0.8;

/**
 * Its node comes into sight when the camera has climbed above `to`, and goes when it is below `from` again. It goes by
 * time, since half of each view is no sight for who rests on a ledge.
 */
export class Altitude extends Component {
  from = 0;
  to = 1000;
  private _bHigh: boolean | null = null;

  override lateUpdate(dt: number): void {
    const { y } = levelOf(this.node).getCameraNode();
    const step = this._bHigh === null ? 255 : (255 * dt) / CHANGE;
    this._bHigh = y > (this._bHigh ? this.from : this.to);
    this.node.opacity = Tools.clampf(this.node.opacity + (this._bHigh ? step : -step), 0, 255);
  }
}

import { Component } from '@/engine';
import { Tools } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';
import { mgrDirector } from '@/shell/director/mgrDirector';

/**
 * The camera goes with the hero. Goes into the `Level`, or on a node of its own that the class can bind: switched
 * off, it leaves the camera to the level.
 */
export class CameraFollow extends Component {
  axis: 'x' | 'y' = 'x';
  /** It begins when he first gets so far; `-Infinity` for at once. */
  from = 0;
  /** Between which places the camera stays. */
  min = 0;
  max = Infinity;
  /** Or where the level ends: the screen shows nothing beyond. */
  end = Infinity;
  /** Pixels that it looks ahead of him. */
  offset = 0;

  private _bFollowing = false;
  /** Where it put the camera last. It moves it on from there, so that a shake isn't wiped out. */
  private _last = 0;

  override onEnable(): void {
    this._last = levelOf(this.node).getCameraNode()[this.axis];
  }

  override lateUpdate(): void {
    const { axis } = this;
    const level = levelOf(this.node);
    const at = level.convertToNodeSpaceAR(level.nodeRole.worldPosition)[axis];
    this._bFollowing ||= at >= this.from;
    if (!this._bFollowing) return;
    const screen = axis === 'x' ? mgrDirector.fullWidth : mgrDirector.fullHeight;
    const max = Math.max(this.min, Math.min(this.max, this.end - screen / 2));
    const place = Tools.clampf(at + this.offset, this.min, max);
    level.getCameraNode()[axis] += place - this._last;
    this._last = place;
  }
}

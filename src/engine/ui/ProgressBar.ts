import { Sprite } from '../draw/Sprite';
import { Component } from '../scene/Component';

/**
 * Shows a share from 0 to 1. A `filled` sprite is uncovered, which also makes a ring; any other one grows from
 * its anchor to the length that it has when full.
 */
export class ProgressBar extends Component {
  /** Length of the full bar; taken from the sprite when it is 0. */
  fullLength = 0;
  vertical = false;
  /** Fills from the other end, a ring clockwise. */
  reverse = false;
  private _bar: Sprite | null = null;
  private _progress = 1;

  /** What grows; without one it is the first sprite on this node or below. */
  get bar(): Sprite | null {
    return this._bar;
  }
  set bar(bar: Sprite | null) {
    this._bar = bar;
    this._show();
  }

  get progress(): number {
    return this._progress;
  }
  set progress(progress: number) {
    this._progress = Math.min(1, Math.max(0, progress));
    this._show();
  }

  override onLoad(): void {
    this._bar ??= this.node.getComponentInChildren(Sprite);
    this._show();
  }

  private _show(): void {
    const bar = this._bar;
    if (!bar?.isValid || !bar.node) return;
    if (bar.type === 'filled') {
      bar.fillRange = this.reverse ? -this._progress : this._progress;
      return;
    }
    const side = this.vertical ? 'height' : 'width';
    this.fullLength ||= bar.node[side];
    bar.node[side] = this.fullLength * this._progress;
  }
}

import { type Label, type ProgressBar, tweenFloat } from '@/engine';
import { Tools } from '@/framework';

/** Seconds in which the bar rolls by one per cent. */
const ROLL_TIME = 0.02;

/** How rested he is, on its bar. */
export class Energy {
  /** Per cent; the bar may still be on its way there. */
  value = 50;

  constructor(
    private readonly _bar: ProgressBar,
    private readonly _label: Label,
  ) {
    this._show(this.value);
  }

  /** Gives the seconds until the bar shows it. */
  add(change: number): number {
    const from = this.value;
    this.value = Tools.clampf(from + change, 0, 100);
    const seconds = ROLL_TIME * Math.abs(this.value - from);
    this._bar.node.runAction(tweenFloat(seconds, from, this.value, (value) => this._show(value)));
    return seconds;
  }

  private _show(value: number): void {
    this._bar.progress = value / 100;
    this._label.text = `精力值：${Math.floor(value)}%`;
  }
}

import { Tools } from '@/framework';

const TAPS = 20;
/** Seconds; a slower tap begins a new series. */
const TAP_SPAN = 0.5;

/** Many quick taps in a row. */
export class CornerTaps {
  private _count = 0;
  private _last = 0;

  /** True when this tap completes a series. It is then the first of the next one. */
  count(): boolean {
    const now = Tools.time();
    this._count = now - this._last < TAP_SPAN ? this._count + 1 : 1;
    this._last = now;
    if (this._count < TAPS) return false;
    this._count = 1;
    return true;
  }
}

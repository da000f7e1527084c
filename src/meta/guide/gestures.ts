import { type EventTouchEx, Tools } from '@/framework';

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

const TURNS = 40;
/** Pixels to each side of where the finger came down. */
const SWING = 20;

/** A finger that rubs to and fro without being lifted. */
export class Turns {
  private _count = 0;
  private _toRight = true;

  /** True once in a touch. */
  count(event: EventTouchEx): boolean {
    if (event.name === 'began') {
      this._count = 0;
      this._toRight = true;
    }
    const way = event.getLocationX() - event.getStartLocation().x;
    if (this._toRight ? way >= -SWING : way <= SWING) return false;
    this._toRight = !this._toRight;
    this._count++;
    return this._count === TURNS;
  }
}

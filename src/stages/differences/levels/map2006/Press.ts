import type { Node } from '@/engine';
import type { DifferencesLevel } from '@/stages/differences/kit';

/** Pixels from the middle of the lever to where it hangs on the wheel. */
const ARM = 60;
/** Less than this between their middles, and a crate can't get past the box. */
const IN_THE_WAY = 46;

/** The box over one of the heroes, which a crate that lands on it drives onto his head. */
export class Press {
  private readonly _box: Node;
  private readonly _lever: Node;
  private readonly _boxY: number;
  private readonly _leverY: number;

  constructor(level: DifferencesLevel, side: number) {
    this._box = level.pair('nodeWheelTriggerBox#').both[side];
    this._lever = level.pair('nodeWheelTrigger#').both[side];
    this._boxY = this._box.y;
    this._leverY = this._lever.y;
  }

  get height(): number {
    return this._box.height;
  }

  /** Pixels that a crate falls before it meets the box, if it does. */
  gapBelow(crate: Node): number {
    const isInTheWay = Math.abs(this._box.x - crate.x) < IN_THE_WAY;
    return isInTheWay ? crate.y - this._boxY - (crate.height + this.height) / 2 : Infinity;
  }

  /** By so many pixels, and the lever goes with it. */
  sink(depth: number): void {
    const slope = Math.asin(depth / (2 * ARM));
    this._box.y = this._boxY - depth;
    this._lever.y = this._leverY - ARM * Math.sin(slope);
    this._lever.angle = (slope * 180) / Math.PI;
  }
}

import { Underfoot } from './Underfoot';

/** px/s */
const SINK = 42;
const RISE = 30;

/** Goes down for as long as the hero stands on it, and comes up again without him. */
export class Sinking extends Underfoot {
  private _top = 0;

  override onLoad(): void {
    this._top = this.node.y;
  }

  override update(dt: number): void {
    const { node } = this;
    node.y = this._rider ? node.y - SINK * dt : Math.min(this._top, node.y + RISE * dt);
  }
}

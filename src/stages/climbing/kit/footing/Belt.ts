import { Underfoot } from './Underfoot';

/** Carries the hero along, also while he gathers strength. */
export class Belt extends Underfoot {
  /** px/s to the right. */
  speed = 50;

  override update(dt: number): void {
    if (this._rider) this._rider.node.x += this.speed * dt;
  }
}

import { Component, Skeleton } from '@/engine';

/** Of the spring that a figure is: swings a second, and the share of its speed that it loses in a second, over 2 π. */
const STIFFNESS = 22 ** 2;
const DAMPING = 15;
/** Share of its height that the figure loses a second, for each px/s of the blow. */
const GIVE = 1 / 75;
const FLATTEST = 0.66;
/** px/s: so much is no blow but a step. */
const SOFT = 40;

/** Lets a figure give in when it lands, and swing back. Its movements go on meanwhile. */
export class Springy extends Component {
  private _stretch = 0;
  private _speed = 0;

  /** @param speed px/s at which it hits the ground; of several blows at once the hardest counts */
  squeeze(speed: number): void {
    if (speed > SOFT) this._speed = Math.min(this._speed, -speed * GIVE);
  }

  override update(dt: number): void {
    if (this._speed === 0 && this._stretch === 0) return;
    this._speed -= (this._stretch * STIFFNESS + this._speed * DAMPING) * dt;
    this._stretch += this._speed * dt;
    if (Math.abs(this._speed) + Math.abs(this._stretch) < 0.01) this._speed = this._stretch = 0;
    this.node.getComponent(Skeleton)!.stretch = Math.max(FLATTEST, 1 + this._stretch);
  }
}

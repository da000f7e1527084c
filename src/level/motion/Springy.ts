import { Component, Skeleton } from '@/engine';

/** How hard the spring pulls back, so that it swings about 3.5 times a second, and how fast it comes to rest. */
const STIFFNESS = 22 ** 2;
const DAMPING = 15;
/** Share of its height that the figure loses a second, for each px/s of the blow. */
const GIVE = 1 / 75;
const FLATTEST = 0.66;
/** px/s: so much is no blow but a step. */
const SOFT = 40;
/** Seconds; in longer steps the spring would swing up instead of dying down. */
const STEP = 1 / 60;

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
    for (let left = dt; left > 0; left -= STEP) this._swing(Math.min(left, STEP));
    if (Math.abs(this._speed) + Math.abs(this._stretch) < 0.01) this._speed = this._stretch = 0;
    this.node.getComponent(Skeleton)!.stretch = Math.max(FLATTEST, 1 + this._stretch);
  }

  private _swing(dt: number): void {
    this._speed -= (this._stretch * STIFFNESS + this._speed * DAMPING) * dt;
    this._stretch += this._speed * dt;
  }
}

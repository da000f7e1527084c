import { app, Component } from '@/engine';
import { Tools } from '@/framework';
import { bodyOf } from '@/stages/line/kit';

/** Who gets so many pixels away within so many seconds hops; anybody else only trembles. */
const HOPS = { far: 30, within: 1 };
/** px/s² against which it does. */
const FALL = 960;

/** How much spring is left in a ball. */
export class Bounce extends Component {
  private _place = { x: 0, y: 0 };
  /** The game's time at which it last got away from there. */
  private _hoppedAt = 0;

  override update(): void {
    const { x, y } = this.node;
    if (Tools.distance(x, y, this._place.x, this._place.y) < HOPS.far) return;
    this._place = { x, y };
    this._hoppedAt = app.time;
  }

  get bHops(): boolean {
    return app.time - this._hoppedAt < HOPS.within;
  }

  get speed(): number {
    const { x, y } = bodyOf(this.node).linearVelocity;
    return Math.hypot(x, y);
  }

  /** The y that it reaches with its speed. */
  get top(): number {
    return this.node.y + this.speed ** 2 / (2 * FALL);
  }
}

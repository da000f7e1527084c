import { Component } from '@/engine';

/** Mirrors its node again and again: flames, sparks, smoke. For the picture inside a thing, which may then grow. */
export class Flicker extends Component {
  /** Seconds between two changes. */
  every = 0.2;
  private _time = 0;

  override update(dt: number): void {
    this._time += dt;
    for (; this._time >= this.every; this._time -= this.every) this._change();
  }

  protected _change(): void {
    this.node.scaleX *= -1;
  }
}

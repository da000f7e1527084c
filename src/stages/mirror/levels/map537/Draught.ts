import { Component } from '@/engine';

/** Pixels from which the air is drawn in, and the seconds that it takes. */
const REACH = 130;
const LIFE = 0.5;

/** Its children rush into its origin from the right, one after another. */
export class Draught extends Component {
  private _time = 0;

  override update(dt: number): void {
    this._time += dt / LIFE;
    const gusts = this.node.children;
    for (let i = 0; i < gusts.length; i++) {
      const left = 1 - ((this._time + i / gusts.length) % 1);
      gusts[i].x = REACH * left;
      gusts[i].scaleY = 0.4 + 0.8 * left;
      gusts[i].opacity = 230 * Math.sin(Math.PI * left);
    }
  }
}

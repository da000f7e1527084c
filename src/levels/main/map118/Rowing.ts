import { Component } from '@/engine';
import { Tools } from '@/framework';
import type { Steering } from '@/level/bases/Controls';

const POND = { left: -450, right: 400 };

/** The pads move its boat. */
export class Rowing extends Component {
  /** px/s */
  speed = 0;
  private _way = 0;

  get steering(): Steering {
    const pad = (way: number) => ({
      begin: () => (this._way = way),
      end: () => this._way === way && (this._way = 0),
    });
    return { left: pad(-1), right: pad(1) };
  }

  override update(dt: number): void {
    const { node } = this;
    node.x = Tools.clampf(node.x + this._way * this.speed * dt, POND.left, POND.right);
  }
}

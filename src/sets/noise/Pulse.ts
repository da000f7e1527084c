import { Component } from '@/engine';

/** Seconds of one wave's life. */
const LIFE = 1.2;

/** Its children are waves that leave its origin one after another, growing and fading. */
export class Pulse extends Component {
  /** Pixels that they run to the left. */
  reach = 200;
  private _time = 0;

  override update(dt: number): void {
    this._time += dt / LIFE;
    const waves = this.node.children;
    for (let i = 0; i < waves.length; i++) {
      const age = (this._time + i / waves.length) % 1;
      waves[i].x = -this.reach * age;
      waves[i].scale = 0.2 + 0.4 * age;
      waves[i].opacity = 255 * (1 - age * age);
    }
  }
}

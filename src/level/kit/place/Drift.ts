import { Component } from '@/engine';

/** Half of the way after which a drifting thing comes in again at the other side. */
const FAR = 1120;

/** Moves its node sideways for ever, as the wind does with clouds. */
export class Drift extends Component {
  /** px/s */
  speed = 8;

  override update(dt: number): void {
    const { node } = this;
    node.x += this.speed * dt;
    if (node.x * Math.sign(this.speed) > FAR) node.x = -FAR * Math.sign(this.speed);
  }
}

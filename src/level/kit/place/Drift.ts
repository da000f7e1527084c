import { Component } from '@/engine';

/** Moves its node sideways for ever, as the wind does with clouds. */
export class Drift extends Component {
  /** px/s */
  speed = 8;
  /** Half of the way after which it comes in again at the other side. */
  far = 1120;

  override update(dt: number): void {
    const { node, far } = this;
    node.x += this.speed * dt;
    if (node.x * Math.sign(this.speed) > far) node.x = -far * Math.sign(this.speed);
  }
}

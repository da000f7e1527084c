import { Component } from '@/engine';

/** Turns its node for ever. */
export class Spin extends Component {
  /** Degrees a second. */
  speed = 360;

  override update(dt: number): void {
    this.node.angle = (this.node.angle + this.speed * dt) % 360;
  }
}

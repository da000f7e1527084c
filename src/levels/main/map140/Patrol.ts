import { Component } from '@/engine';

/** px/s */
const SWIMMING = 220;

/** A shark swims to and fro between two x. Its picture faces left. */
export class Patrol extends Component {
  from = 0;
  to = 0;

  override update(dt: number): void {
    const { node } = this;
    node.x -= SWIMMING * node.scaleX * dt;
    if (node.x < this.from) node.scaleX = -1;
    else if (node.x > this.to) node.scaleX = 1;
  }
}

import { Component } from '@/engine';
import { Draggable } from '@/level/kit';

const LIFTED = 1.12;
/** Share of the way that it grows in a second. */
const PACE = 20;

/** The ink of a tile grows a little while that is carried. The tile's own box stays as it is. */
export class Lifts extends Component {
  override update(dt: number): void {
    const { node } = this;
    const way = (node.parent!.getComponent(Draggable)?.isCarried ? LIFTED : 1) - node.scale;
    if (Math.abs(way) > 0.002) node.scale += way * Math.min(1, PACE * dt);
  }
}

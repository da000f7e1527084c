import { Component, type Node } from '@/engine';

/** Half the mower's width, the share of a tuft that it leaves, and seconds until the tuft is high again. */
const BLADE = 40;
const STUBBLE = 0.25;
const GROWTH = 1.1;

/** Grass in the way of the mower: cut at each pass, and up again before the next. */
export class Tuft extends Component {
  mower: Node = null!;

  override update(dt: number): void {
    const { node, mower } = this;
    const bCut = Math.abs(mower.x - node.x) < BLADE;
    node.scaleY = bCut ? STUBBLE : Math.min(1, node.scaleY + dt / GROWTH);
  }
}

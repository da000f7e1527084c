import { Component, type Vec2 } from '@/engine';

/** Stays where it is while the mask that it lies in slides over it. */
export class Uncovered extends Component {
  /** In the space of the mask's parent. */
  at: Vec2 = { x: 0, y: 0 };

  override lateUpdate(): void {
    const mask = this.node.parent!;
    this.node.setPosition(this.at.x - mask.x, this.at.y - mask.y);
  }
}

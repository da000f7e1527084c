import { Component, forever, moveBy, seq } from '@/engine';
import { Tools } from '@/framework';

/** px/s */
const SPEED = 5;

/** Rises and sinks with the water, each one by a few pixels of its own. */
export class Afloat extends Component {
  override onLoad(): void {
    const [up, down] = [Tools.random(3, 7), Tools.random(3, 7)];
    const go = (way: number) => moveBy(Math.abs(way) / SPEED, 0, way);
    this.node.runAction(forever(seq(go(up), go(-up - down), go(down))));
  }
}

import { Component, forever, moveBy, seq } from '@/engine';
import { Tools } from '@/framework';

/** px/s */
const PACE = 5;

/** Rises and sinks with the water, each one in a rhythm of its own. */
export class Afloat extends Component {
  override onLoad(): void {
    const [crest, trough] = [Tools.random(3, 7), Tools.random(3, 7)];
    const bob = [crest, -crest - trough, trough].map((way) => moveBy(Math.abs(way) / PACE, 0, way));
    this.node.runAction(forever(seq(...bob)));
  }
}

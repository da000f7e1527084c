import { Component, delay, forever, moveBy, seq } from '@/engine';
import { Tools } from '@/framework';

/** Pixels and seconds of each swell. */
const SWELLS = [
  [5, 1],
  [-7, 1.6],
  [6, 1.2],
  [-4, 1],
];

/** Rises and sinks with the water, each one in a time of its own. */
export class Afloat extends Component {
  override onLoad(): void {
    const bob = SWELLS.map(([way, seconds]) => moveBy(seconds, 0, way));
    this.node.runAction(seq(delay(Tools.random(1, 10) / 10), forever(seq(...bob))));
  }
}

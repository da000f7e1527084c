import { Component, type Node } from '@/engine';
import { puff, trail, wobble } from '@/level/kit';
import { RIVER } from './layout';

/** Pixels that the dragon keeps behind the boat's middle. */
const BEHIND = 280;
/** Where its belly meets the far bank. */
const AGROUND = RIVER.to - 110;
const BUMP_SOUND = 107;

/** The boat runs the dragon over in the middle of its speech. It turns round and swims after, still talking. */
export class Chase extends Component {
  nodeBoat: Node = null!;

  override update(dt: number): void {
    const { node, nodeBoat: boat } = this;
    if (boat.x < node.x - 100 || node.x === AGROUND) return;
    if (node.scaleX > 0) {
      node.scaleX = -1;
      this._bump();
    }
    trail(node, Math.max(node.x, boat.x - BEHIND), 0.88, dt);
    if (node.x < AGROUND) return;
    node.x = AGROUND;
    this._bump();
  }

  private _bump(): void {
    const { node } = this;
    if (node.y < RIVER.y) return;
    puff(node, node.convertToWorldSpaceAR({ x: 0, y: -110 }), BUMP_SOUND, 1.4);
    wobble(node, null);
  }
}

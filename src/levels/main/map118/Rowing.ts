/*
 * Rows its node left and right: the pads from `steering` set a direction, and each frame turns it
 * into a step at `speed`, kept within the pond.
 */
import { Component } from '@/engine';
import { Tools } from '@/framework';
import type { Steering } from '@/level/bases/Controls';

const POND = { left: -450, right: 400 };

/** The pads move its boat. */
export class Rowing extends Component {
  /** px/s */
  speed = 0;
  /** -1 to the left, 1 to the right. */
  private boatState: -1 | 0 | 1 = 0;

  get steering(): Steering {
    const pad = (way: -1 | 1) => ({
      begin: () => (this.boatState = way),
      // Letting go of left after right was pressed must not stop the boat.
      end: () => this.boatState === way && (this.boatState = 0),
    });
    return { left: pad(-1), right: pad(1) };
  }

  override update(dt: number): void {
    const { node } = this;
    node.x = Tools.clampf(node.x + this.boatState * this.speed * dt, POND.left, POND.right);
  }
}

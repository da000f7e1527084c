import { Component } from '@/engine';

/** Pixels of the ring, and radians a second. */
const RING = { x: 52, y: 12 };
const SPEED = 4;

/** Its children circle as stars do around a head, the near ones larger. */
export class Dizzy extends Component {
  private _turn = 0;

  override update(dt: number): void {
    const stars = this.node.children;
    this._turn += SPEED * dt;
    for (const [i, star] of stars.entries()) {
      const angle = this._turn + (2 * Math.PI * i) / stars.length;
      star.setPosition(RING.x * Math.cos(angle), RING.y * Math.sin(angle));
      star.scale = 0.75 - 0.2 * Math.sin(angle);
    }
  }
}

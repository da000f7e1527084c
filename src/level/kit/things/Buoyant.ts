import { Component, RigidBody } from '@/engine';

/** Pixels below its height within which a balloon gathers its full lift. */
const RANGE = 160;

/** Lets a balloon rise to its height and hang there; whatever hangs on it draws it down. */
export class Buoyant extends Component {
  /** Where it comes to rest alone, counted like the node's y. */
  height = 200;
  /** Greatest lift, as a share of gravity. */
  lift = 3;

  override update(): void {
    const body = this.node.getComponent(RigidBody);
    if (!body) return;
    const share = (this.height - this.node.y) / RANGE;
    body.gravityScale = -this.lift * Math.min(1, Math.max(-1, share));
  }
}

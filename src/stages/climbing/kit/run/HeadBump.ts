import { type Collider, Component, type Contact, RigidBody } from '@/engine';
import { puff } from '@/level/kit';

/** px/s upwards, below which his jump was as good as over. */
const HARD = 120;
/** A contact that points up more steeply than this is with something overhead. */
const OVERHEAD = 0.7;
const SOUND = 100;

/** Lets it be seen and heard when his head meets a ledge, since the jump that this cuts short misses the next one. */
export class HeadBump extends Component {
  override onBeginContact({ normal, points }: Contact, _self: Collider, other: Collider): void {
    if (other.sensor || normal.y < OVERHEAD || points.length === 0) return;
    if (this.node.getComponent(RigidBody)!.linearVelocity.y < HARD) return;
    puff(this.node, { x: this.node.worldPosition.x, y: points[0].y }, SOUND, 0.6);
  }
}

import { type Collider, Component, type Contact, RigidBody } from '@/engine';
import { Tools } from '@/framework';
import { GROUND_Y, wobble } from '@/level/kit';
import { SHORE_X } from '@/sets/seaside';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';

/** Height of its foot when it floats. */
const AFLOAT = GROUND_Y - 58;
/** Pixels above its foot between which a thing lands on it. */
const TOP = { from: 0, to: 40 };
/** px/s with which a door leaves it: high enough to leave time for the next catch. */
const BOUNCE = { x: -100, y: 380 };
const BOUNCE_SOUND = 141;

/** It floats, and throws a falling door towards the shore. */
export class SwimRing extends Component {
  override lateUpdate(): void {
    const { node } = this;
    const edge = (mgrDirector.width - node.width) / 2;
    if (Math.abs(node.x) > edge) node.x = Tools.clampf(node.x, -edge, edge);
    if (node.y > AFLOAT) return;
    node.y = AFLOAT;
    node.getComponent(RigidBody)!.linearVelocity = { x: 0, y: 0 };
  }

  /** Whether something that falls has just reached it. */
  isMetBy({ node: thing, linearVelocity }: RigidBody): boolean {
    const above = thing.y - this.node.y;
    const isOver = Math.abs(thing.x - this.node.x) < this.node.width / 2 + 15;
    return isOver && linearVelocity.y < -1 && above > TOP.from && above < TOP.to;
  }

  tryBounce(door: RigidBody): void {
    if (door.node.x < SHORE_X || !this.isMetBy(door)) return;
    door.linearDamping = 0;
    door.linearVelocity = BOUNCE;
    wobble(this.node);
    mgrSound.play(BOUNCE_SOUND);
  }

  /** It shoves neither the door nor its balloon. */
  override onPreSolve(contact: Contact, _self: Collider, other: Collider): void {
    if (other.body?.type === 'dynamic') contact.disabled = true;
  }
}

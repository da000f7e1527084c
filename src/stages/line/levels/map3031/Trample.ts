import { type Collider, Component, type Contact, type Node } from '@/engine';
import { remark } from '@/level/kit';
import { bodyOf } from '@/stages/line/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';

/** Kilograms, about 300 px of ink, from which a stroke stands its ground. */
const HEAVY = 72;
/** px/s and degrees/s: over the pack's heads. */
const TOSS = { linearVelocity: { x: -120, y: 420 }, angularVelocity: 400 };

/** Tosses a light stroke out of the way. Merely pushed, a short wall would stay upright for just long enough. */
export class Trample extends Component {
  /** Whoever runs in front complains for the whole pack. */
  leader: Trample = this;
  private _bHeldUp = false;
  private _bScoffed = false;

  override onPreSolve(contact: Contact, _self: Collider, { node }: Collider): void {
    if (!node.getComponent(PhysicLine)) return;
    const { leader } = this;
    if (bodyOf(node).mass >= HEAVY) {
      if (!leader._bHeldUp && this._isWall(node)) {
        leader._bHeldUp = remark(leader.node, '哎哟，谁砌的墙？', 1.2);
      }
      return;
    }
    contact.disabled = true;
    Object.assign(bodyOf(node), TOSS);
    leader._bScoffed ||= remark(this.node, '就这？', 1);
  }

  /** What lies flat on the ground is none. */
  private _isWall(stroke: Node): boolean {
    const { y } = this.node.worldPosition;
    const { points } = stroke.getComponent(PhysicLine)!;
    return points.some((point) => stroke.convertToWorldSpaceAR(point).y > y);
  }
}

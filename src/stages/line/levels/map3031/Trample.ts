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
      const line = leader._bHeldUp ? null : this._answerTo(node);
      if (line) leader._bHeldUp = remark(leader.node, line, 1.2);
      return;
    }
    contact.disabled = true;
    Object.assign(bodyOf(node), TOSS);
    leader._bScoffed ||= remark(this.node, '就这？', 1);
  }

  /** What lies on the ground gets none, and what lies on their heads is no wall. */
  private _answerTo(stroke: Node): string | null {
    const { y } = this.node.worldPosition;
    const { points } = stroke.getComponent(PhysicLine)!;
    const heights = points.map((point) => stroke.convertToWorldSpaceAR(point).y);
    if (Math.max(...heights) <= y) return null;
    return Math.min(...heights) > y ? '顶块板，正好遮阳~' : '哎哟，谁砌的墙？';
  }
}

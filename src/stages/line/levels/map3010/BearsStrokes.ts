import { type Collider, Component, type Contact, type Node } from '@/engine';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';

/** Knows which strokes lean on its node. */
export class BearsStrokes extends Component {
  /** Each once for every contact. */
  readonly strokes: Node[] = [];

  override onBeginContact(_contact: Contact, _self: Collider, { node }: Collider): void {
    if (node.getComponent(PhysicLine)) this.strokes.push(node);
  }

  override onEndContact(_contact: Contact, _self: Collider, { node }: Collider): void {
    const index = this.strokes.indexOf(node);
    if (index >= 0) this.strokes.splice(index, 1);
  }
}

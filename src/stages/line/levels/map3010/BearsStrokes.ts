import { type Collider, Component, type Contact } from '@/engine';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';

/** Knows whether a stroke leans on its node. */
export class BearsStrokes extends Component {
  private _count = 0;

  get bLaden(): boolean {
    return this._count > 0;
  }

  override onBeginContact(_contact: Contact, _self: Collider, { node }: Collider): void {
    if (node.getComponent(PhysicLine)) this._count++;
  }

  override onEndContact(_contact: Contact, _self: Collider, { node }: Collider): void {
    if (node.getComponent(PhysicLine)) this._count--;
  }
}

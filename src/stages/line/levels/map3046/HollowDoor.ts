import { type Collider, Component, type Contact } from '@/engine';
import { remark } from '@/level/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';

/** It puts the stroke at ease that it lands on. */
export class HollowDoor extends Component {
  private _bSaid = false;

  override onBeginContact(_contact: Contact, _self: Collider, { node }: Collider): void {
    if (this._bSaid || !node.getComponent(PhysicLine)) return;
    this._bSaid = remark(this.node, '放心，我是空心的~', 1.5);
  }
}

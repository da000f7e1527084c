import { type Collider, Component, type Contact } from '@/engine';
import { remark, type Saying } from '@/level/kit';
import { PhysicLine } from './PhysicLine';

/** Has a word to say about the first stroke that it meets. */
export class AnswersStroke extends Component {
  line = '';
  how: Saying = {};
  private _bSaid = false;

  override onBeginContact(_contact: Contact, _self: Collider, { node }: Collider): void {
    if (this._bSaid || !node.getComponent(PhysicLine)) return;
    this._bSaid = remark(this.node, this.line, 1.5, this.how);
  }
}

import { type Collider, Component, type Contact } from '@/engine';
import { remark, type Saying } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { PhysicLine } from './PhysicLine';

/** Has a word to say about the first stroke that it meets. */
export class AnswersStroke extends Component {
  line = '';
  how: Saying = {};
  /** Heard each time that it meets one. */
  soundId: number | null = null;
  private _bSaid = false;

  override onBeginContact(_contact: Contact, _self: Collider, { node }: Collider): void {
    if (!node.getComponent(PhysicLine)) return;
    if (this.soundId !== null) mgrSound.play(this.soundId);
    if (this._bSaid) return;
    this._bSaid = remark(this.node, this.line, 1.5, this.how);
  }
}

import { type Collider, Component, type Contact } from '@/engine';
import { mgrSound } from '@/shell/sound/mgrSound';

const CLICK = 190;

/** Shows its child "down" in place of "up" while something stands on it. */
export class Plate extends Component {
  private _load = 0;

  override onBeginContact(_contact: Contact, _self: Collider, other: Collider): void {
    if (other.body?.type === 'dynamic') this.push();
  }

  override onEndContact(_contact: Contact, _self: Collider, other: Collider): void {
    if (other.body?.type === 'dynamic') this.release();
  }

  /** One more weight is on it, be it a finger. */
  push(): void {
    if (++this._load === 1) this._press(true);
  }

  release(): void {
    if (--this._load === 0) this._press(false);
  }

  private _press(isDown: boolean): void {
    this.node.getChildByName('up')!.active = !isDown;
    this.node.getChildByName('down')!.active = isDown;
    mgrSound.play(CLICK);
  }
}

import { Skeleton } from '@/engine';
import { ComponentBase } from '@/framework';
import { mgrSound } from '@/shell/sound/mgrSound';

export const OPEN_SOUND = 103;

/** What all doors can do: open and close, each once at a time. */
export abstract class DoorLeaf extends ComponentBase {
  /** It is in the air, and casts no shadow at its foot. */
  hangs = false;
  _bOpened = false;

  get spineRef(): Skeleton | null {
    return this.node.getComponent(Skeleton);
  }

  doOpen(): void {
    if (this._bOpened) return;
    this._bOpened = true;
    this.spineRef?.setAnimation(this.hangs ? 'open_kong' : 'open', false);
    mgrSound.play(OPEN_SOUND);
  }

  doClose(): void {
    if (!this._bOpened) return;
    this._bOpened = false;
    this.spineRef?.setAnimation(this.hangs ? 'close_kong' : 'close', false);
  }
}

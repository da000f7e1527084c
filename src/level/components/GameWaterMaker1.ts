import type { PrefabElement, Vec2 } from '@/engine';
import { ComponentBase, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mgrSound } from '@/shell/sound/mgrSound';
import { drip } from './waterDrop';

const DROP_SOUND = 112;

/** Lets one drop fall at every tap, once the level has opened it. */
export class GameWaterMaker1 extends ComponentBase {
  prefabRef: PrefabElement | null = null;
  /** Where drops come out, in this node's space. */
  initPos: Vec2 = { x: 0, y: 0 };
  bOpend = false;

  override onLoad(): void {
    super.onLoad();
    registerTouchHandler(this.node, this._onTouch, this);
  }

  private _onTouch(event: EventTouchEx): void {
    if (event.isClick() && this.bOpend) this.generate();
  }

  generate(): void {
    if (!this.prefabRef) return;
    drip(this.node, this.prefabRef, this.initPos, 80).zIndex = -1;
    mgrSound.play(DROP_SOUND);
  }
}

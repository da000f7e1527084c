import { Component, type Node } from '@/engine';
import { type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mgrSound } from '@/shell/sound/mgrSound';

/** Between which it slides, and from where on its shadows are dark enough to be taken. */
export const RAIL = { left: -170, right: -120, near: -140 };
const SWITCH_SOUND = 190;
/** Pixels by which its cord has to be pulled down. */
const TUG = 20;

export interface LampSetting {
  x: number;
  bOpen: boolean;
}

/** A tap switches it, or a pull at its cord. The nearer it is pushed to the television, the darker are the shadows that it casts. */
export class Lamp extends Component {
  shadows: Node[] = [];
  onSwitchOff: () => void = () => {};
  _bLightOpen = false;

  get isNear(): boolean {
    return this._bLightOpen && this.node.x >= RAIL.near;
  }

  get setting(): LampSetting {
    return { x: this.node.x, bOpen: this._bLightOpen };
  }

  set({ x, bOpen }: LampSetting): void {
    this.node.x = x;
    this._switch(bOpen);
  }

  override onLoad(): void {
    registerTouchHandler(this.node, this.onTouchLight, this);
  }

  onTouchLight(event: EventTouchEx): void {
    const { node } = this;
    if (event.name === 'moved') {
      node.x = Tools.clampf(node.x + event.getDeltaX(), RAIL.left, RAIL.right);
      this.cast(this.shadows);
    } else if (event.isClick() || isTug(event)) {
      mgrSound.play(SWITCH_SOUND);
      this._switch(!this._bLightOpen);
      if (!this._bLightOpen) this.onSwitchOff();
    }
  }

  private _switch(bOpen: boolean): void {
    this._bLightOpen = bOpen;
    this.node.find('CC_nodeLightOpen')!.active = bOpen;
    this.cast(this.shadows);
  }

  cast(shadows: Node[]): void {
    const share = this._bLightOpen ? (this.node.x - RAIL.left) / (RAIL.right - RAIL.left) : 0;
    this.shadows = shadows;
    for (const shadow of shadows) shadow.opacity = 255 * share;
  }
}

function isTug(event: EventTouchEx): boolean {
  if (!event.isPull()) return false;
  const [from, to] = [event.getStartLocation(), event.getLocation()];
  return from.y - to.y > Math.max(TUG, Math.abs(to.x - from.x));
}

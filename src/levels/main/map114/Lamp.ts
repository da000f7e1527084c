import { Component, type Node } from '@/engine';
import { type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mgrSound } from '@/shell/sound/mgrSound';

/** Between which it slides, and from where on its shadows are dark enough to be taken. */
export const RAIL = { left: -170, right: -120, near: -140 };
const SWITCH_SOUND = 190;

/** Whoever sees the chain pulls at it. */
const isDownward = (event: EventTouchEx): boolean => {
  const [from, to] = [event.getStartLocation(), event.getLocation()];
  return from.y - to.y > Math.abs(to.x - from.x);
};

/** A tap switches it. The nearer it is pushed to the television, the darker are the shadows that it casts. */
export class Lamp extends Component {
  shadows: Node[] = [];
  _bLightOpen = false;

  get isNear(): boolean {
    return this._bLightOpen && this.node.x >= RAIL.near;
  }

  override onLoad(): void {
    registerTouchHandler(this.node, this.onTouchLight, this);
  }

  onTouchLight(event: EventTouchEx): void {
    const { node } = this;
    if (event.name === 'moved') {
      node.x = Tools.clampf(node.x + event.getDeltaX(), RAIL.left, RAIL.right);
    } else if (event.isClick() || (event.isPull() && isDownward(event))) {
      mgrSound.play(SWITCH_SOUND);
      this._bLightOpen = !this._bLightOpen;
      node.find('CC_nodeLightOpen')!.active = this._bLightOpen;
    }
    this.cast(this.shadows);
  }

  cast(shadows: Node[]): void {
    const share = this._bLightOpen ? (this.node.x - RAIL.left) / (RAIL.right - RAIL.left) : 0;
    this.shadows = shadows;
    for (const shadow of shadows) shadow.opacity = 255 * share;
  }
}

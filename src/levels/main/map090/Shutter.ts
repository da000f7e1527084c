import { Component, type Node } from '@/engine';
import { type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { wobble } from '@/level/kit';

/** Heights of the shutter: rolled up, and the least at which the shop is open. */
export const TOP = 120;
const OPEN_FROM = 100;
/** Pixels that the first finger goes before the shutter comes loose. */
const THRESHOLD = 50;

/** Its node is the shop's window, in which a finger pulls the shutter down and up. */
export class Shutter extends Component {
  nodeDoor1: Node = null!;
  /** At every move that leaves the shop closed. */
  onClosed: () => void = () => {};

  private _bCanMove = false;

  get isOpen(): boolean {
    return this.nodeDoor1.y >= OPEN_FROM;
  }

  override onLoad(): void {
    registerTouchHandler(this.node, this.onTouchDoor, this);
  }

  onTouchDoor(event: EventTouchEx): void {
    const { nodeDoor1: shutter } = this;
    if (event.isClick() || (event.isPull() && !this._bCanMove)) wobble(shutter);
    if (event.name !== 'moved' || !this.enabled) return;
    this._bCanMove ||= Math.abs(event.getLocationY() - event.getStartLocation().y) >= THRESHOLD;
    if (!this._bCanMove) return;
    shutter.y = Tools.clampf(shutter.y + event.getDelta().y, 0, TOP);
    if (!this.isOpen) this.onClosed();
  }
}

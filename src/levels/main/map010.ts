import { type EventTouchEx, registerTouchHandler } from '@/framework';
import { RunawayDoorLevel } from '@/level/kit';

/** 这个门好像有点不对劲 The exit runs from the hero, but not from under the player's finger. */
export class map010 extends RunawayDoorLevel {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    registerTouchHandler(this.nodeDoorEnd, this.onTouchDoorEnd, this);
  }

  onTouchDoorEnd({ name }: EventTouchEx): void {
    if (name === 'began') this._bHoldDoor = true;
    if (name !== 'ended' && name !== 'cancelled') return;
    this._bHoldDoor = false;
    this.updateSpacing();
  }
}

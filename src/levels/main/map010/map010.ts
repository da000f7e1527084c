import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { remark, Speech, startOver } from '@/level/kit';
import { RunawayDoorLevel } from '@/sets/endless/RunawayDoorLevel';
import { mgrDirector } from '@/shell/director/mgrDirector';

const SAYS = { running: '来抓我呀~', caught: '哎呀！\n放手！', free: '呼……好险！' };

/** 这个门好像有点不对劲 The exit runs from the hero, but not from under the player's finger. */
export class map010 extends RunawayDoorLevel {
  nodeBubble = bind(Speech);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    registerTouchHandler(this.nodeDoorEnd, this.onTouchDoorEnd, this);
  }

  override tryDoorFollow(): void {
    if (this._bDoorFollow) return;
    super.tryDoorFollow();
    if (this._bDoorFollow) this.nodeBubble.say(SAYS.running);
  }

  onTouchDoorEnd({ name }: EventTouchEx): void {
    if (this._bCaught) return;
    if (name === 'began') {
      this._bHoldDoor = true;
      this.nodeBubble.say(SAYS.caught);
    }
    if (name !== 'ended' && name !== 'cancelled') return;
    this._bHoldDoor = false;
    this.updateSpacing();
    this.nodeBubble.say([SAYS.free, SAYS.running], 1.2);
    // It keeps this distance, and no finger reaches it out there.
    const isOutOfSight =
      this._bDoorFollow &&
      Math.abs(this._spacingX) > (mgrDirector.fullWidth + this.nodeDoorEnd.width) / 2;
    if (isOutOfSight) remark(this.nodeRole, startOver('门跑没影了……\n重来吧！'));
  }
}

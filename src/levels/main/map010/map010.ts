import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { Speech } from '@/level/kit';
import { RunawayDoorLevel } from '@/sets/endless/RunawayDoorLevel';

const SAYS = {
  unmoved: '别急，\n你先走两步~',
  running: '来抓我呀~',
  caught: '哎呀！\n放手！',
  free: ['呼……好险！', '幸好你\n松手了~'],
  leftBehind: '喂，别走呀！\n你不抓我啦？',
};

/** 这个门好像有点不对劲 The exit runs from the hero, but not from under the player's finger. */
export class map010 extends RunawayDoorLevel {
  nodeBubble = bind(Speech);

  private _escapes = 0;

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
    if (!this._bDoorFollow) {
      this.nodeBubble.say(SAYS.unmoved);
      return;
    }
    const isLeftBehind = Math.abs(this._spacingX) > this._farthest;
    const relief = SAYS.free[Math.min(this._escapes++, SAYS.free.length - 1)];
    this.nodeBubble.say([isLeftBehind ? SAYS.leftBehind : relief, SAYS.running], 1.2);
  }
}

import { Component, type Node, tweenTo } from '@/engine';
import { type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mgrSound } from '@/shell/sound/mgrSound';

/** px/s */
export const BELT_SPEED = 100;
/** Pixels after which its picture repeats. */
const SLAT = 64;
/** Pixels to the right that turn it round. */
const SWIPE = 200;
const CLUNK_SOUND = 190;

/** Its node is the counter with the belt, which runs left until a finger has pulled it the other way. */
export class Belt extends Component {
  /** The running picture, in a node that gives way under the finger. */
  nodeLoop: Node = null!;

  private _direction: 1 | -1 = -1;
  private _bStopped = false;

  get bLoopRight(): boolean {
    return this._direction > 0;
  }

  get speed(): number {
    return this._bStopped ? 0 : this._direction * BELT_SPEED;
  }

  override onLoad(): void {
    registerTouchHandler(this.node, this.onTouchLoopParent, this);
  }

  stop(): void {
    this._bStopped = true;
  }

  override update(dt: number): void {
    this.nodeLoop.x = (this.nodeLoop.x + this.speed * dt) % SLAT;
  }

  /** It can be held back and springs on again, which tells that more is possible. */
  onTouchLoopParent(event: EventTouchEx): void {
    if (this._bStopped || this.bLoopRight) return;
    const give = this.nodeLoop.parent!;
    const way = event.getLocationX() - event.getStartLocation().x;
    give.stopAllActions();
    if (event.name === 'ended' || event.name === 'cancelled')
      give.runAction(tweenTo(0.2, { x: 0 }));
    else give.x = Tools.clampf(way, event.name === 'began' ? SLAT / 4 : 0, SWIPE);
    if (event.name === 'moved' && way >= SWIPE) this.tryLoopRight();
  }

  tryLoopRight(): void {
    this._direction = 1;
    this.nodeLoop.scaleX = -1;
    mgrSound.play(CLUNK_SOUND);
  }
}

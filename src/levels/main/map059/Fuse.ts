import { Component, type Node } from '@/engine';
import { type EventTouchEx, registerTouchHandler } from '@/framework';
import { wobble } from '@/level/kit';
import { startLoop, stopLoop } from '@/shell/sound/LoopSound';

/** px/s at which it burns. */
const BURNING = 180;
/** x of the flame: so far before the free end, and there once it has gone into the bomb. */
const FLAME = { ahead: 18, inside: 30 };
const HISS_SOUND = 147;

/** Its node is as wide as the fuse is long, and anchored at the bomb. A finger pulls it longer or shorter. */
export class Fuse extends Component {
  spriteLine: Node = null!;
  spriteFire: Node = null!;
  /** The free end, which carries the flame. */
  tip: Node = null!;

  private _bLineBegin = false;
  private _bEnd = false;

  get isBurntOut(): boolean {
    return this._bEnd && this.node.width === 0;
  }

  override start(): void {
    this._setLength(this.node.width);
    for (const grip of [this.node, this.tip]) registerTouchHandler(grip, this.touchLine, this);
  }

  light(): void {
    if (this._bEnd) return;
    this._bLineBegin = true;
    this.spriteFire.active = true;
    startLoop(this.node, HISS_SOUND);
  }

  /** It stays as long as it is. */
  stop(): void {
    this._bEnd = true;
    stopLoop(this.node, HISS_SOUND);
  }

  override update(dt: number): void {
    if (!this._bLineBegin || this._bEnd) return;
    this._setLength(this.node.width - BURNING * dt);
    if (this.node.width > 0) return;
    this.stop();
    this.spriteLine.active = false;
    this.tip.x = FLAME.inside;
  }

  touchLine(event: EventTouchEx): void {
    event.stopPropagation();
    if (this._bEnd) return;
    if (event.name === 'moved') this._setLength(this.node.width - event.getDeltaX());
    else if (event.isClick()) wobble(this.spriteLine);
  }

  private _setLength(length: number): void {
    this.node.width = this.spriteLine.width = Math.max(0, length);
    this.tip.x = -this.node.width - FLAME.ahead;
  }
}

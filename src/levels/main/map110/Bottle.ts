import { Component } from '@/engine';
import { type EventTouchEx, registerTouchHandler } from '@/framework';
import { animate, type Draggable, dragAndDrop, remark, wobble } from '@/level/kit';
import { SwingCounter } from '@/shell/kit/SwingCounter';

const SWINGS = 6;
/** Seconds of its way back to the counter. */
const BACK = 0.5;

/** A bottle of soda. Six swings in one touch fill it with foam; the next touch calms it. */
export class Bottle extends Component {
  /** It was touched after `putOnSale`. */
  onRefused: () => void = () => {};
  onShaken: () => void = () => {};

  private _swings = 0;
  private readonly _strokes = new SwingCounter();
  private _bOnSale = false;
  private _drag: Draggable = null!;

  get isShaken(): boolean {
    return this._swings >= SWINGS;
  }

  override onLoad(): void {
    this._drag = dragAndDrop(this.node, { homeIn: BACK, threshold: 10 });
    registerTouchHandler(this.node, this.onTouchTea, this);
  }

  /** Nobody shakes it any more. Held by a finger, it stays where it is. */
  putOnSale(): void {
    this._bOnSale = true;
    this._drag.enabled = false;
  }

  onTouchTea(event: EventTouchEx): void {
    if (event.name === 'began') this._grip();
    this._strokes.onTouch(event);
    if (this._bOnSale || this.isShaken) return;
    this._swings = this._strokes.count;
    if (event.name === 'ended' && !this.isShaken)
      remark(this.node, this._drag.isHeld ? '一个泡也没有……\n这样摇还不够！' : '一个泡也没有……');
    if (!this.isShaken) return;
    animate(this.node, 'idle02');
    this.onShaken();
  }

  private _grip(): void {
    if (this._bOnSale) {
      wobble(this.node);
      this.onRefused();
      return;
    }
    this._swings = 0;
    animate(this.node, 'idle');
  }
}

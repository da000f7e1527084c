import { Component, forever, jumpBy, moveBy, type Node, put, rotateBy, seq } from '@/engine';
import { remark, TRIED } from '@/level/kit';

/** What it says to a finger, one after the other, and to a safe above it. */
const BANTER = ['看啥？我是赝品！', '真的从不见光', '别敲，晕玻璃……'];
const PANIC = '别砸！我是假的！';
/** Pixels of a shiver, and the seconds that it takes. */
const SHIVER = { way: 3, seconds: 0.04 };

/** The key under the glass. It is a fake and makes no secret of it. */
export class GlassKey extends Component {
  /** On which it lies. */
  exhibit: Node = null!;

  /** Its height under the glass. */
  private _y = 0;
  private _taps = 0;
  private _bAfraid = false;

  override start(): void {
    this._y = this.node.y;
    this.exhibit.on(TRIED, this._answer, this);
  }

  /** Something heavy hangs above it, or has gone again. */
  set bAfraid(bAfraid: boolean) {
    if (bAfraid === this._bAfraid) return;
    this._bAfraid = bAfraid;
    this._rest();
    if (!bAfraid) return;
    const { way, seconds } = SHIVER;
    this.node.runAction(forever(seq(moveBy(seconds, way, 0), moveBy(seconds, -way, 0))));
    remark(this.exhibit, PANIC, 1.6);
  }

  private _answer(): void {
    if (this._bAfraid) return;
    this._rest();
    this.node.runAction(jumpBy(0.4, 0, 0, 12));
    this.node.runAction(rotateBy(0.4, -360));
    remark(this.exhibit, BANTER[this._taps++ % BANTER.length]);
  }

  private _rest(): void {
    this.node.stopAllActions();
    this.node.runAction(put({ x: 0, y: this._y, angle: 0 }));
  }
}

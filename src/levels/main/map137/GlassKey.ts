import {
  Component,
  delay,
  forever,
  jumpBy,
  jumpTo,
  moveBy,
  type Node,
  put,
  rotateBy,
  seq,
} from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import { GROUND_Y, remark, TRIED } from '@/level/kit';

/** What it says to a finger, one after the other, and to a safe above it. */
const BANTER = ['看啥？我是赝品！', '真的从不见光', '别敲，晕玻璃……'];
const PANIC = '别砸！我是假的！';
/** To the real one, when that comes out of the safe, and when the door is open. */
const ENVY = '哇，是真货！';
const FAREWELL = '等等我！\n我也要离开艺术馆！';
/** It calls while he walks past. */
const OVER_HIS_HEAD = { at: { x: 0, y: 80 }, toThe: 'right' } as const;
/** What is left of it, to a finger. */
const GONE = '展品外出，\n请勿等候';
/** Where it waits for him: so far from its stand, and so high above the ground. */
const BESIDE_DOOR = { way: -75, height: 22 };
/** Pixels of a shiver, and the seconds that it takes. */
const SHIVER = { way: 3, seconds: 0.04 };

/** The key under the glass. It is a fake, makes no secret of it, and is as fed up with the museum as he is. */
export class GlassKey extends Component {
  /** On which it lies. */
  exhibit: Node = null!;

  /** Its height under the glass. */
  private _y = 0;
  private _taps = 0;
  private _bAfraid = false;
  private _bOut = false;

  override start(): void {
    this._y = this.node.y;
    this.exhibit.on(TRIED, this._answer, this);
  }

  /** Something heavy hangs above it, or has gone again. */
  set bAfraid(bAfraid: boolean) {
    if (bAfraid === this._bAfraid || this._bOut) return;
    this._bAfraid = bAfraid;
    this._rest();
    if (!bAfraid) return;
    const { way, seconds } = SHIVER;
    this.node.runAction(forever(seq(moveBy(seconds, way, 0), moveBy(seconds, -way, 0))));
    remark(this.exhibit, PANIC, 1.6);
  }

  get bOut(): boolean {
    return this._bOut;
  }

  admire(): void {
    this._hop();
    remark(this.exhibit, ENVY);
  }

  /** Somebody has opened the door. It slips out from under the glass and waits beside it. */
  slipOut(): void {
    const { node, exhibit } = this;
    this._bOut = true;
    node.stopAllActions();
    node.angle = 0;
    node.moveInto(levelOf(node));
    const out = jumpTo(0.5, exhibit.x + BESIDE_DOOR.way, GROUND_Y + BESIDE_DOOR.height, 90);
    node.runAction(seq(out, forever(seq(jumpBy(0.35, 0, 0, 26), delay(0.1)))));
    remark(node, FAREWELL, 1.6, OVER_HIS_HEAD);
  }

  private _answer(): void {
    if (this._bOut) remark(this.exhibit, GONE);
    if (this._bAfraid || this._bOut) return;
    this._hop();
    remark(this.exhibit, BANTER[this._taps++ % BANTER.length]);
  }

  private _hop(): void {
    this._rest();
    this.node.runAction(jumpBy(0.4, 0, 0, 12));
    this.node.runAction(rotateBy(0.4, -360));
  }

  private _rest(): void {
    this.node.stopAllActions();
    this.node.runAction(put({ x: 0, y: this._y, angle: 0 }));
  }
}

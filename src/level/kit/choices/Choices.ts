import {
  type Action,
  backIn,
  backOut,
  Component,
  call,
  delay,
  linear,
  type Node,
  seq,
  tweenTo,
} from '@/engine';
import { ScleableButton } from '@/framework';
import { sceneOf } from '@/level/scene/sceneOf';
import { slidePads } from '@/level/scene/slidePads';
import { TRIED } from '@/level/touch/AnswersTry';

const SLIDE_TIME = 0.5;
/** Seconds that the row waits for the pads to go, and the pads for the row. */
const TURN = 0.6;
/** How the row comes and goes, and the height at which it waits: out of sight in the tallest frame. */
const WAYS = {
  below: { away: () => -450, comes: linear, goes: linear },
  above: { away: (y: number) => y + 400, comes: backOut, goes: backIn },
};

/** The life of a `ChoiceRow`. */
export class Choices extends Component {
  from: keyof typeof WAYS = 'below';
  /** The pads make room for it and `return` when it goes, `leave` for good, or `stay`. */
  pads: 'return' | 'leave' | 'stay' = 'stay';
  /** Set it while what was chosen is going on: taps are refused, as they are while the row moves. */
  busy = false;

  private _y = 0;
  private _bOpen = false;
  private _slide: Action | null = null;

  /** Whether a tap would count. */
  get isReady(): boolean {
    return this._bOpen && !this.busy;
  }

  override onLoad(): void {
    this._y = this.node.y;
    this.node.y = WAYS[this.from].away(this._y);
    this.node.active = false;
  }

  /** Hears each tap on a `Choice`, with its place in the row from 0. One that is pulled tells `TRIED`. */
  onChoose(chosen: (index: number, button: Node) => void): void {
    for (const [index, button] of this.node.getComponentsInChildren(ScleableButton).entries()) {
      button.registerOnTouchCallback((event) => {
        if (!this.isReady || event.name === 'began' || event.name === 'moved') return;
        if (event.isClick()) chosen(index, button.node);
        else button.node.emit(TRIED);
      });
    }
  }

  show(): void {
    if (this.pads !== 'stay') slidePads(sceneOf(this.node), 'away');
    this.node.active = true;
    this._run(
      delay(this.pads === 'return' ? TURN : 0),
      tweenTo(SLIDE_TIME, { y: this._y }).ease(WAYS[this.from].comes),
      call(() => (this._bOpen = true)),
    );
  }

  hide(): void {
    const { away, goes } = WAYS[this.from];
    if (this.pads === 'return') slidePads(sceneOf(this.node), 'back', TURN);
    this._run(
      tweenTo(SLIDE_TIME, { y: away(this._y) }).ease(goes),
      call((node) => (node.active = false)),
    );
  }

  private _run(...steps: Action[]): void {
    this._bOpen = false;
    if (this._slide) this.node.stopAction(this._slide);
    this._slide = this.node.runAction(seq(...steps));
  }
}

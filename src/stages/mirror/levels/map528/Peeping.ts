import {
  app,
  backOut,
  Component,
  call,
  delay,
  ScreenTouch,
  screenToWorld,
  seq,
  tweenTo,
  type Vec2,
} from '@/engine';
import { type EventTouchEx, registerTouchHandler } from '@/framework';
import { boxOf, Remarks, type Saying } from '@/level/kit';

/** Seconds for which a finger rests on it until it feels covered. */
const COVERED = 0.7;
/** Pixels by which it leans out to see past whatever it is, and seconds for which it looks. */
const LOOK = { way: 36, seconds: 0.8 };
const LINES = ['挡我？\n探个头照样看！', '挡没用，拽也没用！\n除非拍……\n咳，没什么'];

/** Nobody hides from it: not by pulling it away, nor with a finger, a title or a cloud before its eyes. */
export class Peeping extends Component {
  /** Where its bubble hangs. */
  how: Saying = {};

  private readonly _lines = new Remarks(LINES);
  /** Seconds for which a finger has been on it. */
  private _covered: number | null = null;
  private _bFromAfar = false;
  private _bLooks = false;

  override onLoad(): void {
    registerTouchHandler(this.node, this._onTouch, this);
  }

  override onEnable(): void {
    app.events.on(ScreenTouch.start, this._onStart, this);
    app.events.on(ScreenTouch.end, this._onEnd, this);
  }

  override onDisable(): void {
    app.events.off(ScreenTouch.start, this._onStart, this);
    app.events.off(ScreenTouch.end, this._onEnd, this);
  }

  override update(dt: number): void {
    if (this._covered === null) return;
    const before = this._covered;
    this._covered += dt;
    if (before < COVERED && this._covered >= COVERED) this._peep();
  }

  private _onTouch(event: EventTouchEx): void {
    if (event.name === 'began') this._covered = 0;
    else if (event.name !== 'moved') this._covered = null;
    if (event.isPull()) this._peep();
  }

  private _onStart(at: Vec2): void {
    this._bFromAfar = !this._isUnder(at);
  }

  /** Nothing here can be dragged, but somebody has tried to bring it something. */
  private _onEnd(at: Vec2): void {
    if (this._bFromAfar && this._covered === null && this._isUnder(at)) this._peep();
  }

  private _isUnder(at: Vec2): boolean {
    return boxOf(this.node).contains(screenToWorld(this.node, at));
  }

  private _peep(): void {
    const { node } = this;
    this._lines.by(node, 1.8, this.how);
    if (this._bLooks) return;
    this._bLooks = true;
    node.runAction(
      seq(
        tweenTo(0.25, { x: node.x - LOOK.way }).ease(backOut),
        delay(LOOK.seconds),
        tweenTo(0.25, { x: node.x }),
        call(() => (this._bLooks = false)),
      ),
    );
  }
}

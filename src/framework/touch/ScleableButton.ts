import { type Action, Component, call, scaleTo, seq } from '@/engine';
import type { EventTouchEx } from './EventTouchEx';
import { registerTouchHandler, type TouchHandler } from './touchHandlers';

const SQUEEZE = 0.9;
const SQUEEZE_TIME = 0.07;

/** Makes its node a button: it gives way under the finger, sounds when tapped and passes its touches on. */
export class ScleableButton extends Component {
  private static _playSound: (() => void) | null = null;

  private _callback: TouchHandler | null = null;
  private _squeezing: { action: Action; scaleX: number; scaleY: number } | null = null;

  /** Called for every tap on any button. */
  static setSoundPlayHandler(handler: (() => void) | null): void {
    ScleableButton._playSound = handler;
  }

  /** Receives every touch event of the button, for as long as the component is enabled. */
  registerOnTouchCallback(callback: TouchHandler | null): void {
    this._callback = callback;
  }

  override onLoad(): void {
    registerTouchHandler(this.node, (event) => this._onTouch(event));
  }

  private _onTouch(event: EventTouchEx): void {
    if (!this.enabled) return;
    if (event.name === 'began') this._squeeze();
    if (event.name === 'ended') this._restoreScale();
    if (event.isClick()) ScleableButton._playSound?.();
    this._callback?.(event);
  }

  private _squeeze(): void {
    if (this._squeezing) return;
    const { scaleX, scaleY } = this.node;
    const action = seq(
      scaleTo(SQUEEZE_TIME, scaleX * SQUEEZE, scaleY * SQUEEZE),
      scaleTo(SQUEEZE_TIME, scaleX, scaleY),
      call(() => (this._squeezing = null)),
    );
    this._squeezing = { action, scaleX, scaleY };
    this.node.runAction(action);
  }

  /** Before the tap is answered, so that the answer may scale the button itself. */
  private _restoreScale(): void {
    if (!this._squeezing) return;
    const { action, scaleX, scaleY } = this._squeezing;
    this._squeezing = null;
    this.node.stopAction(action);
    this.node.setScale(scaleX, scaleY);
  }
}

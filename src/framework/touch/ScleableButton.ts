import { type Action, actionManager, Component, call, elasticOut, scaleTo, seq } from '@/engine';
import type { EventTouchEx } from './EventTouchEx';
import { registerTouchHandler, type TouchHandler } from './touchHandlers';

/** How small it is under the finger, and the seconds it takes to get there and to spring back. */
const PRESSED = 0.9;
const PRESS_TIME = 0.06;
const SPRING_TIME = 0.4;

/** Makes its node a button: it gives way under the finger and springs back, sounds when tapped and passes its touches on. */
export class ScleableButton extends Component {
  private static _playSound: (() => void) | null = null;

  private _callback: TouchHandler | null = null;
  /** Moves the scale away from where it belongs. */
  private _motion: { action: Action; scaleX: number; scaleY: number } | null = null;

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

  /** A button that is switched off under the finger doesn't stay small. */
  override onDisable(): void {
    this._settle();
  }

  private _onTouch(event: EventTouchEx): void {
    if (!this.enabled) return;
    if (event.name === 'began') this._press();
    // Before the tap is answered, so that the answer may scale the button itself.
    const bReleased = (event.name === 'ended' || event.name === 'cancelled') && this._settle();
    if (event.isClick()) ScleableButton._playSound?.();
    this._callback?.(event);
    if (bReleased) this._springBack();
  }

  private _press(): void {
    this._settle();
    const { scaleX, scaleY } = this.node;
    const action = scaleTo(PRESS_TIME, scaleX * PRESSED, scaleY * PRESSED);
    this._motion = { action, scaleX, scaleY };
    this.node.runAction(action);
  }

  /** Unless the answer to the tap moves the button itself. */
  private _springBack(): void {
    const { node, enabled } = this;
    if (!node.isValid || !enabled || actionManager.isRunning(node)) return;
    const { scaleX, scaleY } = node;
    node.setScale(scaleX * PRESSED, scaleY * PRESSED);
    const action = seq(
      scaleTo(SPRING_TIME, scaleX, scaleY).ease(elasticOut),
      call(() => (this._motion = null)),
    );
    this._motion = { action, scaleX, scaleY };
    node.runAction(action);
  }

  /** Puts the button back to its own scale at once. True when something had moved it. */
  private _settle(): boolean {
    if (!this._motion) return false;
    const { action, scaleX, scaleY } = this._motion;
    this._motion = null;
    this.node.stopAction(action);
    this.node.setScale(scaleX, scaleY);
    return true;
  }
}

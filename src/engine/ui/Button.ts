import type { Action } from '../actions/Action';
import { call, seq, tweenTo } from '../actions/actions';
import { NodeTouch } from '../input/TouchEvent';
import { Component } from '../scene/Component';

export const ButtonEvent = {
  /** On the button's node, with the `Button`, when it has been pressed and let go. */
  click: 'click',
} as const;

/** Seconds in which the button goes down and comes up. */
const PRESS_TIME = 0.08;
const PRESS_TAG = 0x42;

/** Gets smaller while a finger is on it. Switched off, it doesn't answer. */
export class Button extends Component {
  pressedScale = 0.9;
  /** The button's own scale, kept from the press until it has come up again. */
  private _rest: { scaleX: number; scaleY: number } | null = null;

  override onEnable(): void {
    this.node.on(NodeTouch.start, this._press, this);
    this.node.on(NodeTouch.end, this._click, this);
    this.node.on(NodeTouch.cancel, this._letGo, this);
  }

  override onDisable(): void {
    for (const event of Object.values(NodeTouch)) this.node.off(event, undefined, this);
    this._letGo();
  }

  private _press(): void {
    const { node, pressedScale } = this;
    this._rest ??= { scaleX: node.scaleX, scaleY: node.scaleY };
    const { scaleX, scaleY } = this._rest;
    this._run(
      tweenTo(PRESS_TIME, { scaleX: scaleX * pressedScale, scaleY: scaleY * pressedScale }),
    );
  }

  private _letGo(): void {
    if (!this._rest || !this.node.isValid) return;
    const up = call(() => {
      this._rest = null;
    });
    this._run(seq(tweenTo(PRESS_TIME, this._rest), up));
  }

  private _click(): void {
    this._letGo();
    this.node.emit(ButtonEvent.click, this);
  }

  private _run(action: Action): void {
    this.node.stopActionByTag(PRESS_TAG);
    this.node.runAction(action.withTag(PRESS_TAG));
  }
}

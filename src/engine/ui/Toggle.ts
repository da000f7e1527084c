import { NodeTouch } from '../input/TouchEvent';
import { Component } from '../scene/Component';
import type { Node } from '../scene/Node';

export const ToggleEvent = {
  /** On the toggle's node, with the `Toggle`, when the player has changed it. */
  toggle: 'toggle',
} as const;

/** A box that the player ticks and unticks. */
export class Toggle extends Component {
  private _mark: Node | null = null;
  private _isChecked = false;

  /** Shown while the box is ticked. */
  get mark(): Node | null {
    return this._mark;
  }
  set mark(mark: Node | null) {
    this._mark = mark;
    this._show();
  }

  get isChecked(): boolean {
    return this._isChecked;
  }
  set isChecked(isChecked: boolean) {
    this._isChecked = isChecked;
    this._show();
  }

  override onEnable(): void {
    this.node.on(NodeTouch.end, this._tapped, this);
  }

  override onDisable(): void {
    this.node.off(NodeTouch.end, undefined, this);
  }

  private _tapped(): void {
    this.isChecked = !this.isChecked;
    this.node.emit(ToggleEvent.toggle, this);
  }

  private _show(): void {
    if (this._mark?.isValid) this._mark.active = this._isChecked;
  }
}

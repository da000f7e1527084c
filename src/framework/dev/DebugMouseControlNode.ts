import { app, KeyEvent, type KeyInput, MouseEvent, type MouseInput, Node } from '@/engine';

/** Numbers of mouse buttons. */
const RESET = 1;
const PAN = 2;

const SMALLEST = 0.5;
const ZOOM_STEP = 0.5;

/**
 * A node whose content the mouse moves: the right button drags it, the wheel zooms, a press of the wheel puts it
 * back. With Ctrl held all steps are a tenth.
 */
export class DebugMouseControlNode extends Node {
  readonly mousePressd = new Map<number, boolean>();
  bPressedCtrl = false;

  constructor() {
    super('DebugMouseControlNode');
    app.events.on(MouseEvent.down, this._down, this);
    app.events.on(MouseEvent.move, this._move, this);
    app.events.on(MouseEvent.up, this._up, this);
    app.events.on(MouseEvent.wheel, this._scroll, this);
    app.events.on(KeyEvent.down, this._keyDown, this);
    app.events.on(KeyEvent.up, this._keyUp, this);
  }

  /** Hears the mouse no more. */
  cleanup(): void {
    for (const event of [...Object.values(MouseEvent), ...Object.values(KeyEvent)]) {
      app.events.off(event, undefined, this);
    }
  }

  protected override _onPreDestroy(): void {
    this.cleanup();
    super._onPreDestroy();
  }

  reset(): void {
    this.setPosition(0, 0);
    this.setScale(1);
  }

  onCameraTranslation(dx: number, dy: number): void {
    const share = this.bPressedCtrl ? 0.1 : 1;
    this.setPosition(this.x + dx * share, this.y + dy * share);
  }

  /**
   * @param delta steps of the wheel, positive to come closer
   * @param x place on the screen that stays where it is
   */
  onCameraZoom(delta: number, x: number, y: number): void {
    const step = Math.max(-1, Math.min(1, delta)) * (this.bPressedCtrl ? 0.1 : 1);
    const scale = Math.max(SMALLEST, this.scale + ZOOM_STEP * step);
    const fixed = this.parent?.convertToNodeSpaceAR({ x, y }) ?? { x, y };
    const growth = scale / this.scale;
    this.setPosition(fixed.x - (fixed.x - this.x) * growth, fixed.y - (fixed.y - this.y) * growth);
    this.setScale(scale);
  }

  private _down({ button }: MouseInput): void {
    this.mousePressd.set(button, true);
  }

  private _move({ delta }: MouseInput): void {
    if (this.activeInScene && this.mousePressd.get(PAN)) this.onCameraTranslation(delta.x, delta.y);
  }

  private _up({ button }: MouseInput): void {
    this.mousePressd.delete(button);
    if (button === RESET) this.reset();
  }

  private _scroll({ wheel, at }: MouseInput): void {
    if (this.activeInScene) this.onCameraZoom(wheel, at.x, at.y);
  }

  private _keyDown({ key }: KeyInput): void {
    if (key === 'ctrl') this.bPressedCtrl = true;
  }

  private _keyUp({ key }: KeyInput): void {
    if (key === 'ctrl') this.bPressedCtrl = false;
  }
}

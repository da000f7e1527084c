import { backOut, call, forever, Label, scaleTo } from '@/engine';
import { ScleableButton, type TouchHandler } from '@/framework';
import { sceneOf } from '@/level/scene/sceneOf';

/** Pixels to the left of the jump pad. */
const BESIDE = 200;
const POP_TIME = 0.2;

/** The life of an `ActionButton`. The handler that it is bound with hears taps only. */
export class ActionPad extends ScleableButton {
  /** Stands where the jump pad does, which is gone for as long, and hears its key. */
  replacesJump = false;
  /** For a button that does nothing either while a script holds the hero. */
  palesWithPads = false;
  /** Goes at a tap, before its handler runs. */
  hidesOnTap = false;

  private _giveJumpBack: (() => void) | null = null;

  get shown(): boolean {
    return this.node.active;
  }

  show(): void {
    this.node.active = true;
  }

  hide(): void {
    this.node.active = false;
  }

  /** From now on it is there exactly while something is so. */
  showWhile(holds: () => unknown): void {
    this.node.runAction(forever(call((node) => (node.active = !!holds()))));
  }

  /** Another word, on a button that has one. */
  setText(text: string): void {
    this.node.getComponentInChildren(Label)!.text = text;
  }

  override registerOnTouchCallback(callback: TouchHandler | null): void {
    super.registerOnTouchCallback((event) => {
      if (!event.isClick()) return;
      if (this.hidesOnTap) this.hide();
      callback?.(event);
    });
  }

  override onEnable(): void {
    this.lateUpdate();
    if (this.replacesJump) this._giveJumpBack = sceneOf(this.node).pads.cover('jump', this.node);
    const [face] = this.node.children;
    face.stopAllActions();
    face.scale = 0;
    face.runAction(scaleTo(POP_TIME, 1).ease(backOut));
  }

  /** The jump pad moves when the window changes its size. */
  override lateUpdate(): void {
    const { nodeTouchJump: pad } = sceneOf(this.node);
    const { x, y } = pad.worldPosition;
    this.node.worldPosition = { x: this.replacesJump ? x : x - BESIDE, y };
    // The node's own fades when the level is won.
    if (this.palesWithPads) this.node.children[0].opacity = pad.opacity;
  }

  override onDisable(): void {
    super.onDisable();
    this._giveJumpBack?.();
    this._giveJumpBack = null;
  }
}

import { bind, bindSeries, DialogBase, registerTouchHandler, ScleableButton } from '@/framework';
import { NumberSlots } from './NumberSlots';

interface PasswordContext {
  /** How many digits are to be entered. */
  targetCount?: number;
}

/** A keypad. It hands the digits to the level, which alone knows whether they are right. */
export class vPasswordDialog extends DialogBase<PasswordContext> {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  node0 = bind();
  /** The keys from 1 to 9. */
  node = bindSeries();
  nodeDelete = bind();
  nodeItem = bind();
  nodeLayout = bind();

  private _slots!: NumberSlots;

  override _getResourceName(): string {
    return 'dialog/vPasswordDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._slots = new NumberSlots(this.nodeItem, this.context.targetCount ?? 1);
    for (const [digit, key] of [this.node0, ...this.node].entries()) {
      registerTouchHandler(key, (event) => {
        if (event.isClick()) this._enter(digit);
      });
    }
    registerTouchHandler(this.nodeDelete, (event) => {
      if (event.isClick() && !this.bClosing) this._slots.removeLast();
    });
  }

  private _enter(digit: number): void {
    if (this.bClosing) return;
    this._slots.enter(digit);
    if (!this._slots.isFull) return;
    this.closeDialog();
    this.sendMsg('GAME_PASSWORD_BACK', { words: this._slots.numbers });
  }
}

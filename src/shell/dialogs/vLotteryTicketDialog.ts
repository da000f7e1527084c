import { getHost } from '@/engine';
import {
  bind,
  bindSeries,
  DialogBase,
  type EventTouchEx,
  registerTouchHandler,
  ScleableButton,
} from '@/framework';
import { NumberSlots } from './NumberSlots';

interface TicketContext {
  /** Gets the numbers, or null when the player left without picking them all. */
  fOnNumCallback?: (numbers: number[] | null) => void;
}

const PICKS = 3;

/** A ticket on which the player picks three numbers from 1 to 6. */
export class vLotteryTicketDialog extends DialogBase<TicketContext> {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  /** The keys from 1 to 6. */
  node = bindSeries();
  nodeItem = bind();
  nodeLayout = bind();

  private _slots!: NumberSlots;

  override _getResourceName(): string {
    return 'dialog/vLotteryTicketDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._slots = new NumberSlots(this.nodeItem, PICKS);
    for (const [i, key] of this.node.entries()) {
      registerTouchHandler(key, (event) => {
        if (event.isClick()) this._pick(i + 1);
      });
    }
  }

  override onTouchButtonClose(event: EventTouchEx): void {
    if (!event.isClick() || this.bClosing) return;
    this.context.fOnNumCallback?.(null);
    this.closeDialog();
  }

  private _pick(number: number): void {
    if (this.bClosing) return;
    this._slots.enter(number);
    if (!this._slots.isFull) return;
    getHost().log('log', '选择成功');
    this.context.fOnNumCallback?.(this._slots.numbers);
    this.closeDialog();
  }
}

/*
 * Shows a greeting with the player's name, lights stars on GAME_STAR messages and closes with its
 * button.
 */
import { Label } from '@/engine';
import { bind, bindSeries, DialogBase, type EventTouchEx, ScleableButton } from '@/framework';

interface GreetingContext {
  playerName: string;
  fOnGreeted?: () => void;
}

/** The pattern of a view: its context, its members, its life, its handlers. */
export class vGreetingDialog extends DialogBase<GreetingContext> {
  labelText = bind(Label);
  nodeStar = bindSeries();
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);

  override _getResourceName(): string {
    return 'dialog/vGreetingDialog';
  }

  override onResourceLoaded(): void {
    // With bImmediately set, onOpenDialogCompleted already runs inside this call, before the text
    // is set.
    super.onResourceLoaded();
    this.labelText.text = `你好，${this.context.playerName}`;
    this.registerListeners({ GAME_STAR: this.onMsgStar });
  }

  onMsgStar(index: number): void {
    this.nodeStar[index].active = true;
  }

  override onTouchButtonClose(event: EventTouchEx): void {
    if (!event.isClick()) return;
    // Called before closing starts, so the dialog still exists at this point.
    this.context.fOnGreeted?.();
    this.closeDialog();
  }
}

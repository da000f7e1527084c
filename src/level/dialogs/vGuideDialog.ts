import { bind, DialogBase, type EventTouchEx, ScleableButton } from '@/framework';

/** Shows a new player how to walk, to jump and to win. */
export class vGuideDialog extends DialogBase {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);

  override _getResourceName(): string {
    return 'dialog/vGuideDialog';
  }

  onTouchButtonClose(event: EventTouchEx): void {
    if (event.isClick()) this.closeDialog();
  }
}

import { bind, DialogBase, type EventTouchEx, ScleableButton } from '@/framework';

/** Tells of what is going on in the game. */
export class vAdvActivityDialog extends DialogBase {
  nodeBg = bind();
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);

  override _getResourceName(): string {
    return 'dialog/vAdvActivityDialog';
  }

  onTouchButtonClose(event: EventTouchEx): void {
    if (event.isClick()) this.closeDialog();
  }
}

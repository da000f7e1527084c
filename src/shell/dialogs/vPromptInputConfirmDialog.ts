import { EditBox } from '@/engine';
import { bind, DialogBase, type EventTouchEx, ScleableButton } from '@/framework';
import { mgrTip } from '../tips/mgrTip';

interface InputContext {
  fOnConfirm?: (text: string) => void;
}

/** Asks for a password. */
export class vPromptInputConfirmDialog extends DialogBase<InputContext> {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  buttonSure = bind(ScleableButton, this.onTouchButtonSure);
  editboxInput = bind(EditBox);

  override _getResourceName(): string {
    return 'dialog/vPromptInputConfirmDialog';
  }

  onTouchButtonSure(event: EventTouchEx): void {
    if (!event.isClick() || this.bClosing) return;
    const { text } = this.editboxInput;
    if (!text) {
      mgrTip.showMsgTip('请输入');
      return;
    }
    this.context.fOnConfirm?.(text);
    this.closeDialog();
  }
}

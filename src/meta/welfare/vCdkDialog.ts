import { EditBox } from '@/engine';
import { bind, DialogBase, type EventTouchEx, ScleableButton } from '@/framework';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrTip } from '@/shell/tips/mgrTip';

/** Takes a gift code. It stays open until one has worked, so that a slip can be mended. */
export class vCdkDialog extends DialogBase {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  buttonSure = bind(ScleableButton, this.onTouchButtonSure);
  editboxInput = bind(EditBox);

  override _getResourceName(): string {
    return 'dialog/vCdkDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ MSG_SDK_USE_CDK_SUCCESSFUL: () => this.closeDialog() });
  }

  onTouchButtonSure(event: EventTouchEx): void {
    if (!event.isClick() || this.bClosing) return;
    const { text } = this.editboxInput;
    if (text) mgrSdk.useCdk(text);
    else mgrTip.showMsgTip('请输入兑换码');
  }
}

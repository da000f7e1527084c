import { bind, DialogBase, type EventTouchEx, ScleableButton } from '@/framework';
import { mgrSdk } from '@/shell/bridge/mgrSdk';

/** Asks the player to put the game on the desktop. It closes when that has worked. */
export class vInstallShortCutComfirmDialog extends DialogBase {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  buttonOK = bind(ScleableButton, this.onTouchButtonOK);

  override _getResourceName(): string {
    return 'dialog/vInstallShortCutComfirmDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ MSG_SDK_INSTALL_SHORT_CUT_SUC: () => this.closeDialog() });
  }

  onTouchButtonOK(event: EventTouchEx): void {
    if (event.isClick()) mgrSdk.installShortcut();
  }
}

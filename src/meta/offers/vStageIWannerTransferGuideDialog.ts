import { bind, DialogBase, type EventTouchEx, ScleableButton } from '@/framework';

/** Explains how climbers set a teleport point and come back to it. */
export class vStageIWannerTransferGuideDialog extends DialogBase {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);

  override _getResourceName(): string {
    return 'dialog/vStageIWannerTransferGuideDialog';
  }

  onTouchButtonClose(event: EventTouchEx): void {
    if (event.isClick()) this.closeDialog();
  }
}

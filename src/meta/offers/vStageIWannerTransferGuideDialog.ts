import { bind, DialogBase, ScleableButton } from '@/framework';

/** Explains how climbers set a teleport point and come back to it. */
export class vStageIWannerTransferGuideDialog extends DialogBase {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);

  override _getResourceName(): string {
    return 'dialog/vStageIWannerTransferGuideDialog';
  }
}

import { bind, DialogBase, ScleableButton } from '@/framework';

/** Shows a new player how to walk, to jump and to win. */
export class vGuideDialog extends DialogBase {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);

  override _getResourceName(): string {
    return 'dialog/vGuideDialog';
  }
}

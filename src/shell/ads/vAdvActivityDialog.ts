import { bind, DialogBase, ScleableButton } from '@/framework';

/** Tells of what is going on in the game. */
export class vAdvActivityDialog extends DialogBase {
  nodeBg = bind();
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);

  override _getResourceName(): string {
    return 'dialog/vAdvActivityDialog';
  }
}

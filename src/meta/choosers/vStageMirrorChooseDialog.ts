/*
 * Sets the shared world chooser to the mirror stages. Of the two world buttons, one leads back to
 * the ordinary chooser, and the other only tells the player that he is already here.
 */
import { type EventTouchEx, StageType } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrTip } from '@/shell/tips/mgrTip';
import { WorldChooser } from './WorldChooser';

/** Stages of the mirror world. */
export class vStageMirrorChooseDialog extends WorldChooser {
  protected override readonly kind = StageType.mirror;

  override _getResourceName(): string {
    return 'dialog/vStageMirrorChooseDialog';
  }

  override onTouchButtonStage(event: EventTouchEx): void {
    if (!event.isClick()) return;
    // The other chooser is asked for before this one closes.
    mgrDirector.openDialog('vStageChooseDialog');
    this.closeDialog();
  }

  override onTouchButtonStageMirror(event: EventTouchEx): void {
    if (event.isClick()) mgrTip.showMsgTip('当前即是镜像关卡哦~');
  }
}

import { bind, type EventTouchEx, ScleableButton } from '@/framework';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrReview } from '@/shell/bridge/mgrReview';
import { mgrVideoRecorder } from '@/shell/bridge/mgrVideoRecorder';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCop } from '@/shell/tables/mgrCop';

import { ResultDialog } from './ResultDialog';

/** From this stage on the player may be asked for a place on his desktop, and at this one for a rating. */
const FAMILIAR_STAGE = 3;

export const isOn = (key: string) => mgrCop.getNumberValue(key) === 1;

/** A dialog after a win: the moment at which the channel makes its offers. */
export abstract class WinDialog<Context extends { stageId: number }> extends ResultDialog<Context> {
  buttonShare = bind(ScleableButton, this.onTouchButtonShare);
  buttonNative = bind(ScleableButton, this.onTouchButtonNative);
  nodeBtnNative = bind();

  /** On to the next stage. */
  abstract doGoOn(): void;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._offerShortcut();
    this._finishFilm();
    this.refreshShareBtn();
    if (this.context.stageId === FAMILIAR_STAGE) mgrReview.tryShowReviewDialog();
    this.registerListeners({
      MSG_VIDEO_RECORDER_STATE_CHANGE: this.refreshShareBtn,
      MSG_SDK_SHARE_RESULT: this._onMsgShared,
      MSG_SDK_SHARE_VIDEO_RESULT: this._onMsgShared,
      MSG_ENERGY_ADD: this.onMsgEnergyAdd,
    });
  }

  /** Once in a player's life. */
  private _offerShortcut(): void {
    if (this.context.stageId < FAMILIAR_STAGE || !isOn('b_show_add_to_desk_dialog')) return;
    if (mgrChannel.isInstallShortCutTipShowed() || !mgrChannel.canInstallShortcut()) return;
    mgrChannel.markInstallShortCutTipShowed();
    mgrDirector.openDialog('vInstallShortCutComfirmDialog');
  }

  private _finishFilm(): void {
    const { recordStatus, RECORDING, lastRecordVideoTime, minRecordTimeAuto } = mgrVideoRecorder;
    if (!mgrChannel.canUseVideoRecord() || recordStatus !== RECORDING) return;
    if (lastRecordVideoTime >= minRecordTimeAuto) mgrVideoRecorder.stopRecordGameVideo();
  }

  refreshShareBtn(): void {
    const bFilm = mgrChannel.canUseVideoRecord() && mgrVideoRecorder.canVideoShare();
    this.buttonShare.node.active = bFilm || mgrChannel.canShare();
  }

  onTouchButtonShare(event: EventTouchEx): void {
    if (event.isClick()) mgrChannel.doClickShare();
  }

  onTouchButtonNative(event: EventTouchEx): void {
    if (!event.isClick()) return;
    this.nodeBtnNative.active = false;
    this.sendMsg('MSG_EXTRA_NATIVE_BANNER_CLICK');
  }

  private _onMsgShared({ bSuccessful }: { bSuccessful: boolean }): void {
    if (bSuccessful) this.buttonShare.node.active = false;
  }

  /** The player was short of energy when he wanted to go on. */
  onMsgEnergyAdd(): void {
    this.doGoOn();
  }
}

import { call, delay, fadeTo, seq } from '@/engine';
import { bind, type EventTouchEx, ScleableButton } from '@/framework';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrReview } from '@/shell/bridge/mgrReview';
import { mgrVideoRecorder } from '@/shell/bridge/mgrVideoRecorder';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCop } from '@/shell/tables/mgrCop';

import { ResultDialog } from './ResultDialog';

/** From this stage on the player may be asked for a place on his desktop, and at this one for a rating. */
const FAMILIAR_STAGE = 3;

/** The shade as long as there is only the stage to be seen. */
const THIN_SHADOW = 30;

export const isOn = (key: string) => mgrCop.getNumberValue(key) === 1;

/** A dialog after a win: the moment at which the channel makes its offers. */
export abstract class WinDialog<Context extends { stageId: number }> extends ResultDialog<Context> {
  buttonShare = bind(ScleableButton, this.onTouchButtonShare);
  buttonNative = bind(ScleableButton, this.onTouchButtonNative);
  nodeBtnNative = bind();

  /** Seconds for which the player sees his win before the card comes. */
  get glance(): number {
    return 0.8;
  }

  /** On to the next stage. */
  abstract doGoOn(): void;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.layerShadow!.opacity = THIN_SHADOW;
    this.whenSeen(() => {
      this.layerShadow!.runAction(fadeTo(0.3, this.getShadowOpacity()));
      this.nodeWhole.active = true;
      this.nodeBg.active = true;
    });
    this.whenSeen(() => this._offerShortcut());
    this._finishFilm();
    this.refreshShareBtn();
    if (this.context.stageId === FAMILIAR_STAGE)
      this.whenSeen(() => mgrReview.tryShowReviewDialog());
    this.registerListeners({
      MSG_VIDEO_RECORDER_STATE_CHANGE: this.refreshShareBtn,
      MSG_SDK_SHARE_RESULT: this._onMsgShared,
      MSG_SDK_SHARE_VIDEO_RESULT: this._onMsgShared,
      MSG_ENERGY_ADD: this.onMsgEnergyAdd,
    });
  }

  /** For whatever would cover the stage. */
  whenSeen(show: () => void): void {
    this.runAction(seq(delay(this.glance), call(show)));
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

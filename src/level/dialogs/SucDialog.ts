import { call, delay, Label, seq } from '@/engine';
import { bind, Const, DialogBase, type EventTouchEx, ScleableButton, ViewBase } from '@/framework';
import { mgrBannerInt } from '@/shell/ads/mgrBannerInt';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrReview } from '@/shell/bridge/mgrReview';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrVideoRecorder } from '@/shell/bridge/mgrVideoRecorder';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCop } from '@/shell/tables/mgrCop';
import { mgrGame } from '../mgrGame';

export const WON = '胜利！';

/** Pixels by which the content makes room at the top. */
const LOW = 140;
/** From this stage on the player may be asked for a place on his desktop, and at this one for a rating. */
const FAMILIAR_STAGE = 3;

const isOn = (key: string) => mgrCop.getNumberValue(key) === 1;

/** What all dialogs after a win have in common: their place, the way home, and what the channel offers. */
export abstract class SucDialog<Context extends { stageId: number }> extends DialogBase<Context> {
  buttonGoOn = bind(ScleableButton, this.onTouchButtonGoOn);
  buttonHome = bind(ScleableButton, this.onTouchButtonHome);
  buttonClose = bind(ScleableButton, this.onTouchButtonHome);
  buttonShare = bind(ScleableButton, this.onTouchButtonShare);
  buttonFollow = bind(ScleableButton, this.onTouchButtonFollow);
  buttonNative = bind(ScleableButton, this.onTouchButtonNative);
  labelContent = bind(Label);
  nodeWhole = bind();
  nodeBtnNative = bind();
  nodeFollow = bind();
  nodeBg = bind();
  nodeSimple = bind();

  /** The content sits low and the banner stays away. */
  _bToBottom = false;

  constructor(context?: DialogBase<Context>['context']) {
    super(context);
    this.context.bImmediately = true;
  }

  /** Fills what is this kind's own. */
  abstract init(): void;

  /** On to the next stage. */
  abstract doGoOn(): void;

  /** Where the content sits is settled before anybody hears of the dialog and places a banner for it. */
  override onLoad(): void {
    this._decidePlace();
    super.onLoad();
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
    this._makeOffers();
    this.refreshWhole();
    if (mgrChannel.canGameInterPush1(3)) mgrSdk.openGrid(0.01, 0.9, 'game_left_list', 'list');
    this.refreshFollow();
    this.registerListeners({
      MSG_VIDEO_RECORDER_STATE_CHANGE: this.refreshShareBtn,
      MSG_SDK_SHARE_RESULT: this._onMsgShared,
      MSG_SDK_SHARE_VIDEO_RESULT: this._onMsgShared,
      MSG_NATIVE_BAR_SHOW: this._onMsgNativeBarShow,
      MSG_ENERGY_ADD: this.onMsgEnergyAdd,
      FOLLOW_OFFICIAL_ACCOUNT_SUC: this.refreshFollow,
    });
  }

  override onDestroy(): void {
    super.onDestroy();
    mgrSdk.closeGridAd('list');
  }

  // --- place

  private _decidePlace(): void {
    const [bToBottom, bRecover] = mgrGame.getGameSucToBottomInfo();
    const wait = mgrCop.getNumberValue('game_suc_recover_delay');
    this._bToBottom = bToBottom && (!bRecover || wait > 0);
    if (this._bToBottom && bRecover)
      this.runAction(
        seq(
          delay(wait),
          call(() => this._rise()),
        ),
      );
    if (this._bToBottom) mgrBannerInt.addCustomDisableBannerViewName(this.getDialogName());
    else mgrBannerInt.removeCustomDisableBannerViewName(this.getDialogName());
  }

  /** Tells once more that the dialog has opened, so that it gets the banner it went without. */
  private _rise(): void {
    this._bToBottom = false;
    mgrBannerInt.removeCustomDisableBannerViewName(this.getDialogName());
    this.sendMsg('MSG_DIALOG_ONLOAD', {
      viewName: this.getDialogName(),
      dialog: this,
      customUuid: this.getNodeCustomUuid(),
      zIndex: this.context.globalDialogzIndex ?? Const.GLOBAL_ORDER_DIALOG,
      bDisableInt: this.context.bDisableInt ?? false,
    });
    this.refreshWhole();
  }

  @ViewBase.requireResourceLoaded
  refreshWhole(): void {
    this.nodeWhole.y = this._bToBottom ? -LOW : 0;
  }

  // --- the channel's offers

  private _makeOffers(): void {
    this._offerShortcut();
    this._finishFilm();
    this.refreshShareBtn();
    if (this.context.stageId === FAMILIAR_STAGE) mgrReview.tryShowReviewDialog();
    this.nodeBtnNative.active = isOn('b_native_banner_button_show1');
    this.buttonNative.node.active = mgrBannerInt.isNativeBannerShowing();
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

  refreshFollow(): void {
    this.nodeFollow.active = mgrChannel.canFollow();
  }

  // --- buttons

  onTouchButtonGoOn(event: EventTouchEx): void {
    if (event.isClick()) this.doGoOn();
  }

  onTouchButtonHome(event: EventTouchEx): void {
    if (event.isClick()) mgrDirector.warpSceneWithEffect('vHubScene');
  }

  onTouchButtonShare(event: EventTouchEx): void {
    if (event.isClick()) mgrChannel.doClickShare();
  }

  onTouchButtonFollow(event: EventTouchEx): void {
    if (event.isClick()) mgrSdk.followOfficialAccount();
  }

  onTouchButtonNative(event: EventTouchEx): void {
    if (!event.isClick()) return;
    this.nodeBtnNative.active = false;
    this.sendMsg('MSG_EXTRA_NATIVE_BANNER_CLICK');
  }

  // --- messages

  private _onMsgShared({ bSuccessful }: { bSuccessful: boolean }): void {
    if (bSuccessful) this.buttonShare.node.active = false;
  }

  private _onMsgNativeBarShow({ show }: { show: boolean }): void {
    this.buttonNative.node.active = show;
  }

  /** The player was short of energy when he wanted to go on. */
  onMsgEnergyAdd(): void {
    if (this.buttonGoOn.node.active) this.doGoOn();
  }
}

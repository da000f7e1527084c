import { call, delay, Label, seq } from '@/engine';
import {
  bind,
  Const,
  DialogBase,
  type EventTouchEx,
  type GameModel,
  ScleableButton,
  StageType,
  Tools,
  ViewBase,
} from '@/framework';
import { mgrBannerInt } from '@/shell/ads/mgrBannerInt';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrReview } from '@/shell/bridge/mgrReview';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrVideoRecorder } from '@/shell/bridge/mgrVideoRecorder';
import { createView } from '@/shell/director/createView';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCop } from '@/shell/tables/mgrCop';
import { mgrGame } from '../mgrGame';
import { fetchNextStage, playNextStage } from '../scene/playNextStage';
import { getStageRow, hasNextStage, stages, statisNameOf } from '../scene/stages';

interface SucContext {
  stageId: number;
  stageType?: StageType;
  gameModel?: GameModel;
}

const NAME = 'vGameSucDialog';
const WON = '胜利！';
const SPECIAL = '神龙召唤成功！\n给你新的一年许个愿望吧！';

/** Pixels by which the content makes room at the top. */
const LOW = 140;
/** From this stage on the player may be asked for a place on his desktop, and at this one for a rating. */
const FAMILIAR_STAGE = 3;

const CHOOSERS: Partial<Record<StageType, string>> = {
  [StageType.normal]: 'vStageChooseDialog',
  [StageType.mirror]: 'vStageMirrorChooseDialog',
  [StageType.iwanner]: 'vStageIWannerChooseDialog',
  [StageType.pfinder]: 'vStagePFinderChooseDialog',
  [StageType.word_game]: 'vStageWordGameChooseDialog',
  [StageType.point_line]: 'vStagePointLineChooseDialog',
};

const isOn = (key: string) => mgrCop.getNumberValue(key) === 1;

/** The level is won: on to the next one. */
export class vGameSucDialog extends DialogBase<SucContext> {
  buttonGoOn = bind(ScleableButton, this.onTouchButtonGoOn);
  buttonGoOnSpecial = bind(ScleableButton, this.onTouchButtonGoOnSpecial);
  buttonHome = bind(ScleableButton, this.onTouchButtonHome);
  buttonClose = bind(ScleableButton, this.onTouchButtonHome);
  buttonShare = bind(ScleableButton, this.onTouchButtonShare);
  buttonFollow = bind(ScleableButton, this.onTouchButtonFollow);
  buttonNative = bind(ScleableButton, this.onTouchButtonNative);
  labelContent = bind(Label);
  nodeWhole = bind();
  nodeBtnNative = bind();
  nodeFollow = bind();
  nodeTitleBar = bind();
  nodeTouchMask = bind();
  nodeBg = bind();
  nodeSimple = bind();

  /** The content sits low and the banner stays away. */
  _bToBottom = false;

  constructor(context?: DialogBase<SucContext>['context']) {
    super(context);
    this.context.bImmediately = true;
  }

  override _getResourceName(): string {
    return `dialog/${NAME}`;
  }

  /** Where the content sits is settled before anybody hears of the dialog and places a banner for it. */
  override onLoad(): void {
    this._decidePlace();
    super.onLoad();
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
    if (mgrChannel.canGameInterPush1(3)) mgrSdk.openGrid(0.01, 0.9, 'game_left_list', 'list');
    this.refreshFollow();
    this.registerListeners({
      MSG_VIDEO_RECORDER_STATE_CHANGE: this.refreshShareBtn,
      MSG_SDK_SHARE_RESULT: this._onMsgShared,
      MSG_SDK_SHARE_VIDEO_RESULT: this._onMsgShared,
      MSG_NATIVE_BAR_SHOW: this._onMsgNativeBarShow,
      MSG_ENERGY_ADD: this._onMsgEnergyAdd,
      FOLLOW_OFFICIAL_ACCOUNT_SUC: this.refreshFollow,
    });
  }

  override onDestroy(): void {
    super.onDestroy();
    mgrSdk.closeGridAd('list');
  }

  get stageType(): StageType {
    return this.context.stageType ?? StageType.normal;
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
    if (this._bToBottom) mgrBannerInt.addCustomDisableBannerViewName(NAME);
    else mgrBannerInt.removeCustomDisableBannerViewName(NAME);
  }

  /** Tells once more that the dialog has opened, so that it gets the banner it went without. */
  private _rise(): void {
    this._bToBottom = false;
    mgrBannerInt.removeCustomDisableBannerViewName(NAME);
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

  // --- content

  init(): void {
    const { stageId, gameModel } = this.context;
    const row = getStageRow(this.stageType, stageId)!;
    mgrSdk.statisOnStageEnd(statisNameOf(row, gameModel), 1, '成功');
    this._offerShortcut();
    this._finishFilm();
    this.refreshShareBtn();
    if (stageId === FAMILIAR_STAGE) mgrReview.tryShowReviewDialog();
    this.nodeBtnNative.active = isOn('b_native_banner_button_show1');
    this.buttonNative.node.active = mgrBannerInt.isNativeBannerShowing();

    const bCounted = row.type === 1;
    const bNext = bCounted && this._hasNext();
    if (bNext) fetchNextStage(this.stageType);
    this.buttonGoOn.node.active = bNext;
    this.buttonGoOnSpecial.node.active = !bNext;
    const wonText = this.stageType === StageType.word_game ? row.sucText : WON;
    this.labelContent.text = (bCounted ? wonText : SPECIAL) ?? WON;
    this._showEnergy();
    this.nodeTouchMask.active = false;
    this.refreshWhole();
  }

  private _hasNext(): boolean {
    const nextModel = stages[StageType.pfinder].getCurGameModel();
    return hasNextStage(this.stageType, this.context.stageId, nextModel);
  }

  private _showEnergy(): void {
    const titleBar = mgrGame.isOpenEnergy() && createView('vTitleBar', { bHideRecorver: true });
    if (titleBar) this.nodeTitleBar.addChild(titleBar);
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

  // --- on to the next stage

  doGoOn(): void {
    if (!mgrGame.isOpenEnergy()) {
      this.doRealGoOn();
      return;
    }
    if (!mgrGame.tryTakeOffEnergy()) return;
    this.nodeTouchMask.active = true;
    const place = Tools.getNodeWorldPosAR(this.buttonGoOn.node);
    mgrGame.playTakeOffEnergy(place, () => this.doRealGoOn());
  }

  doRealGoOn(): void {
    playNextStage(this.stageType);
  }

  // --- buttons

  onTouchButtonGoOn(event: EventTouchEx): void {
    if (event.isClick()) this.doGoOn();
  }

  /** Back to where stages of this kind are chosen. */
  onTouchButtonGoOnSpecial(event: EventTouchEx): void {
    if (!event.isClick()) return;
    const { stageType } = this;
    const chooser = CHOOSERS[stageType];
    mgrDirector.warpSceneWithEffect('vHubScene', {}, () => {
      if (chooser) mgrDirector.openDialog(chooser);
      else mgrDirector.openDialog('vStageGirlChooseDialog', { stageType });
    });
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

  /** The player was short of energy when he wanted to go on. Who has paid already is on his way. */
  private _onMsgEnergyAdd(): void {
    if (this.buttonGoOn.node.active && !this.nodeTouchMask.active) this.doGoOn();
  }
}

import { clone, Label, Layout, type Node, Sprite } from '@/engine';
import {
  bind,
  CustomTween,
  DialogBase,
  type EventTouchEx,
  ScleableButton,
  Timer,
  Tools,
} from '@/framework';
import { above } from '../above';
import { type AdCheckMode, mgrAd } from '../ads/mgrAd';
import { mgrBannerInt } from '../ads/mgrBannerInt';
import { mgrChannel } from '../bridge/mgrChannel';
import { mgrSdk } from '../bridge/mgrSdk';
import { mgrVideoRecorder } from '../bridge/mgrVideoRecorder';
import { mgrSound } from '../sound/mgrSound';
import { mgrCfg } from '../tables/mgrCfg';
import { mgrCop } from '../tables/mgrCop';
import { mgrTip } from '../tips/mgrTip';

interface GotItemContext {
  itemId?: number;
  ids?: readonly number[];
  amount?: number;
  amountSteps?: readonly (readonly [number, number])[];
  /** What came from a video leads to no further one. */
  bFromAd?: boolean;
  bBanAdReward?: boolean;
}

/** A chest opens. */
const PRIZE_SOUND = 208;
/** A video for one more thing. It is offered once its table has a row of this name. */
const EXTRA_REWARD_EVENT = 'video_vGotItemDialog';
/** More things stand in two rows. */
const ROW_LENGTH = 5;
const NATIVE_BANNER_SWITCH = 'b_native_banner_button_show2';

/** Shows the player what has just been received. */
export class vGotItemDialog extends DialogBase<GotItemContext> {
  nodeSingle = bind();
  spriteIcon = bind(Sprite);
  nodeMultiple = bind(Layout);

  nodeWhitePack = bind();
  buttonOk = bind(ScleableButton, this.onTouchButtonOk);
  buttonShare = bind(ScleableButton, this.onTouchButtonShare);
  nodeBtnExtra = bind();
  buttonExtra = bind(ScleableButton, this.onTouchButtonExtra);
  nodeBtnAdIcon = bind();

  /** In place of the white one while a native banner may show. */
  nodeGrayPack = bind();
  nodeBtnExtraGrayPack = bind();
  buttonExtraGrayPack = bind(ScleableButton, this.onTouchButtonExtra);
  nodeBtnAdIconGrayPack = bind();
  nodeBtnNative = bind();
  buttonNative = bind(ScleableButton, this.onTouchButtonNative);

  nodeAdCheckModeContainer = bind();
  buttonAdCheckModel = bind(ScleableButton, this.onTouchButtonAdCheckModel);
  spriteAdCheckModeCheckFlag = bind(Sprite);
  labelAdCheckModelTip = bind(Label);
  nodeJumpOtherGameBanner = bind();
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);

  bGrayPack = false;
  adCheckModeConfig: AdCheckMode | null = null;

  override _getResourceName(): string {
    return 'dialog/vGotItemDialog';
  }

  override playOpenDialogSound(): void {
    mgrSound.play(PRIZE_SOUND);
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._showItems();
    this._chooseButtons();
    this._offerVideo();
    this.nodeBtnNative.active = this.bGrayPack && mgrBannerInt.isNativeBannerShowing();
    this.registerListeners({
      MSG_NATIVE_BAR_SHOW: this.onMsgNativeBarShow,
      MSG_AD_EVENT_SUCCESSD: this.onMsgAdEventSuccessd,
      MSG_SDK_SHARE_RESULT: this.onMsgShared,
      MSG_SDK_SHARE_VIDEO_RESULT: this.onMsgShared,
    });
    if (mgrCop.getBooleanValue('jump_other_game_banner')) {
      mgrTip.showJumpOtherGameBanner(this.nodeJumpOtherGameBanner, { x: 0, y: 30 });
    }
    Timer.callLater(0.1, () => this._sparkle(), this);
  }

  // --- what was received

  private _showItems(): void {
    const { ids = [] } = this.context;
    const bSeveral = ids.length > 1;
    this.nodeSingle.active = !bSeveral;
    this.nodeMultiple.node.active = bSeveral;
    if (bSeveral) this._showSeveral(ids);
    else this.spriteIcon.path = iconOf(ids[0] ?? this.context.itemId);
    const bVideo = mgrChannel.canUseVideoRecord() && mgrVideoRecorder.canVideoShare();
    this.buttonShare.node.active = bVideo || mgrChannel.canShare();
    CustomTween.scaleForever(this.buttonShare.node);
  }

  /** The row's first child is the cell that the others are copied from: three backgrounds and the icon. */
  private _showSeveral(ids: readonly number[]): void {
    const row = this.nodeMultiple;
    const template = row.node.children[0];
    row.type = ids.length > ROW_LENGTH ? 'grid' : 'row';
    row.columns = Math.ceil(ids.length / 2);
    row.gapX = ids.length === 2 ? 30 : 10;
    for (const [i, id] of ids.entries()) {
      const cell = row.node.addChild(clone(template));
      for (const [n, part] of cell.children.entries()) part.active = n === i % 3 || n === 3;
      cell.children[3].getComponent(Sprite)!.path = iconOf(id);
    }
    template.active = false;
  }

  private _sparkle(): void {
    const { x, y } = this.worldPosition;
    mgrTip.playParticleOnce('kez_star_once_01', x, y + 300, 1);
  }

  // --- one more for a video

  private _chooseButtons(): void {
    this.bGrayPack = mgrCop.getNumberValue(NATIVE_BANNER_SWITCH) === 1;
    this.nodeGrayPack.active = this.bGrayPack;
    this.nodeWhitePack.active = !this.bGrayPack;
  }

  private get _extraOffer(): Node {
    return this.bGrayPack ? this.nodeBtnExtraGrayPack : this.nodeBtnExtra;
  }

  private _offerVideo(): void {
    const { bFromAd = false, bBanAdReward = false } = this.context;
    const bPossible = mgrAd.preCheckAdNoCd(EXTRA_REWARD_EVENT);
    this._extraOffer.active = bPossible && !bFromAd && !bBanAdReward;
    if (bPossible) mgrSdk.statisVideoPointEvent(EXTRA_REWARD_EVENT, 1);
    const bTickBox =
      this._extraOffer.active &&
      mgrCop.getNumberValue('b_ad_check_mode') === 1 &&
      above.role.isLastGouModeCd();
    this.nodeAdCheckModeContainer.active = bTickBox;
    if (bTickBox) this._showTickBox();
  }

  private _showTickBox(): void {
    above.role.setLastGouModeShowTime(Tools.time());
    this.adCheckModeConfig = mgrAd.randomGetAdCheckModeConfig('领取');
    this.labelAdCheckModelTip.text = this.adCheckModeConfig.text;
    this.spriteAdCheckModeCheckFlag.node.active = this.adCheckModeConfig.bDefaultChecked;
  }

  /** Whether the tick box is left so that the OK button starts the video. */
  private get _bVideoWanted(): boolean {
    const { adCheckModeConfig: mode, spriteAdCheckModeCheckFlag: flag } = this;
    return !!mode && this._extraOffer.active && flag.node.active === mode.bCheckedTriggerAd;
  }

  private _startVideo(): void {
    mgrAd.triggerAdEvent(EXTRA_REWARD_EVENT, null, true);
  }

  // --- touches and messages

  onTouchButtonOk(event: EventTouchEx): void {
    if (!event.isClick()) return;
    if (this._bVideoWanted) this._startVideo();
    else this.closeDialog();
  }

  onTouchButtonExtra(event: EventTouchEx): void {
    if (event.isClick()) this._startVideo();
  }

  onTouchButtonShare(event: EventTouchEx): void {
    if (event.isClick()) mgrChannel.doClickShare();
  }

  onTouchButtonAdCheckModel(event: EventTouchEx): void {
    const flag = this.spriteAdCheckModeCheckFlag.node;
    if (event.isClick()) flag.active = !flag.active;
  }

  onTouchButtonNative(event: EventTouchEx): void {
    if (!event.isClick()) return;
    this.nodeBtnNative.active = false;
    this.sendMsg('MSG_EXTRA_NATIVE_BANNER_CLICK');
  }

  onMsgNativeBarShow({ show }: { show: boolean }): void {
    this.nodeBtnNative.active = this.bGrayPack && show;
  }

  onMsgAdEventSuccessd({ adEventId }: { adEventId: string }): void {
    if (adEventId === EXTRA_REWARD_EVENT) this.closeDialog();
  }

  /** One share is enough. */
  onMsgShared({ bSuccessful }: { bSuccessful: boolean }): void {
    if (bSuccessful) this.buttonShare.node.active = false;
  }
}

const iconOf = (itemId?: number) =>
  (itemId !== undefined && mgrCfg.get_from_item_template_db(itemId)?.icon) || '';

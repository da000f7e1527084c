import { call, delay, Label, Sprite, seq, Toggle } from '@/engine';
import { bind, DialogBase, type EventTouchEx, ScleableButton, StageType } from '@/framework';
import { isOn, WinDialog } from '@/level/dialogs/WinDialog';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { fetchNextStage, playNextStage } from '@/player/progress/playNextStage';
import { mgrBannerInt } from '@/shell/ads/mgrBannerInt';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { PartOffer } from './PartOffer';

/** Seconds for which the card shows the end of the stage before the present covers it. */
const ENDING = 4;

/** A line stage is won: its present, if it has one, and on to the next. */
export class vGameLineSucDialog extends WinDialog<{ stageId: number; bFaded?: boolean }> {
  buttonNext = bind(ScleableButton, this.onTouchButtonNext);
  /** In place of `buttonClose`, beside the button of a native ad. */
  buttonClose2 = bind(ScleableButton, this.onTouchButtonClose);
  /** In place of `buttonNext`, at the lower edge of the screen. */
  buttonClose3 = bind(ScleableButton, this.onTouchButtonNext);
  buttonAd = bind(ScleableButton, this.onTouchButtonAd);
  nodeBtnAdGray = bind();
  toggleAd = bind(Toggle);
  spriteAdIcon = bind(Sprite);
  spritePartIcon = bind(Sprite);
  nodeEnergyCost = bind();
  labelEnergyCost = bind(Label);
  nodeTouchMask = bind();

  private readonly _offer = new PartOffer(this);
  /** Given, but not shown yet. */
  private _present = 0;

  /** Somebody has a word to say about the win, unless all have faded until the card shows them again. */
  override get glance(): number {
    return this.context.bFaded ? 0.5 : 1.4;
  }

  override _getResourceName(): string {
    return 'dialog/vGameLineSucDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._giveReward();
    this._offer.refreshGrayMode();
    this.registerListeners({
      MSG_NATIVE_BAR_SHOW: ({ show }) => this._arrangeButtons(show),
      MSG_AD_EVENT_SUCCESSD: (ad) => this._offer.onMsgAdEventSuccessd(ad),
    });
  }

  private get _row() {
    return mgrCfg.get_from_stage_line_db(this.context.stageId)!;
  }

  init(): void {
    mgrSdk.statisOnStageEnd(String(this._row.statisId), 1, '成功');
    fetchNextStage(StageType.line);
    this.nodeTouchMask.active = false;
    this.nodeEnergyCost.active = false;
    this._arrangeButtons(mgrBannerInt.isNativeBannerShowing());
  }

  private _arrangeButtons(bBanner: boolean): void {
    const bNative = bBanner && isOn('b_native_banner_button_show1');
    const bAtEdge = bNative && isOn('b_native_banner_up1');
    this.nodeBtnNative.active = bNative;
    this.buttonClose.node.active = !bNative;
    this.buttonClose2.node.active = bNative;
    this.buttonNext.node.active = !bAtEdge;
    const { node } = this.buttonClose3;
    node.active = bAtEdge;
    node.y = (node.height - mgrDirector.height) / 2 - mgrDirector.getBottomSurplusHeight(true);
  }

  private _giveReward(): void {
    const partId = this._row.rewardPartId;
    if (!partId || mgrPlayer.getItemAmount(partId) > 0) return;
    mgrPlayer.addItemAmount(partId, 1, '关卡获得');
    this._present = partId;
    this.runAction(
      seq(
        delay(this.glance + ENDING),
        call(() => this._showPresent()),
      ),
    );
  }

  /** Whoever is in a hurry sees it, too, before he goes on; who looks into the shop from there stays. */
  private _showPresent(goOn?: () => void): void {
    const partId = this._present;
    this._present = 0;
    if (!partId) {
      goOn?.();
      return;
    }
    const fOnDialogClose = () => DialogBase.GLOBAL_DIALOG_COUNT === 1 && goOn?.();
    mgrDirector.openDialog('vGotPartDialog', { partId, fOnDialogClose });
  }

  override onTouchButtonClose(event: EventTouchEx): void {
    if (event.isClick()) this._showPresent(() => super.onTouchButtonClose(event));
  }

  doGoOn(): void {
    playNextStage(StageType.line, { bDrawCostEnergy: false });
  }

  onTouchButtonNext(event: EventTouchEx): void {
    if (event.isClick()) this._showPresent(() => this._offer.watchOr(() => this.doGoOn()));
  }

  onTouchButtonAd(event: EventTouchEx): void {
    if (event.isClick()) this._offer.watch();
  }
}

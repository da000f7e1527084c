/*
 * Runs the dialog of a won line stage. On opening it reports the result, fetches the next stage,
 * arranges the buttons and grants the stage's part; moving on then goes through the PartOffer, as
 * on the losing side. The button layout depends on the native banner and is redone whenever a
 * message says that the banner has come or gone.
 */
import { Label, Sprite, Toggle } from '@/engine';
import { bind, type EventTouchEx, ScleableButton, StageType } from '@/framework';
import { isOn, WinDialog } from '@/level/dialogs/WinDialog';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { fetchNextStage, playNextStage } from '@/player/progress/playNextStage';
import { mgrBannerInt } from '@/shell/ads/mgrBannerInt';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { PartOffer } from './PartOffer';

/** A line stage is won: its present, if it has one, and on to the next. */
export class vGameLineSucDialog extends WinDialog<{ stageId: number; seen?: number }> {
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

  /** Most of it has gone by while the hero took his leave. */
  override get glance(): number {
    return super.glance - (this.context.seen ?? 0);
  }

  override _getResourceName(): string {
    return 'dialog/vGameLineSucDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._offer.refreshGrayMode();
    this.registerListeners({
      MSG_NATIVE_BAR_SHOW: ({ show }) => this._arrangeButtons(show),
      MSG_AD_EVENT_SUCCESSD: (ad) => this._offer.onMsgAdEventSuccessd(ad),
    });
  }

  private get _row() {
    // Looked up anew at each access; the stage id in the context must have a row in the table.
    return mgrCfg.get_from_stage_line_db(this.context.stageId)!;
  }

  init(): void {
    mgrSdk.statisOnStageEnd(String(this._row.statisId), 1, '成功');
    fetchNextStage(StageType.line);
    this.nodeTouchMask.active = false;
    this.nodeEnergyCost.active = false;
    this._arrangeButtons(mgrBannerInt.isNativeBannerShowing());
    this._giveReward();
  }

  private _arrangeButtons(bBanner: boolean): void {
    const bNative = bBanner && isOn('b_native_banner_button_show1');
    // True only together with bNative, so exactly one of buttonNext and buttonClose3 is active.
    const bAtEdge = bNative && isOn('b_native_banner_up1');
    this.nodeBtnNative.active = bNative;
    this.buttonClose.node.active = !bNative;
    this.buttonClose2.node.active = bNative;
    this.buttonNext.node.active = !bAtEdge;
    const { node } = this.buttonClose3;
    node.active = bAtEdge;
    // Rests the button on the lower edge, counted from the middle of the screen: a height of 80 on
    // a screen of 720 gives -320, and half the button reaches down to -360. The surplus height
    // then moves it further down.
    node.y = (node.height - mgrDirector.height) / 2 - mgrDirector.getBottomSurplusHeight(true);
  }

  private _giveReward(): void {
    const partId = this._row.rewardPartId;
    // A stage without a part gives nothing, and neither does one whose part the player already
    // owns, so replaying it adds no second.
    if (!partId || mgrPlayer.getItemAmount(partId) > 0) return;
    // The part is added at once; only the dialog that shows it waits for whenSeen.
    mgrPlayer.addItemAmount(partId, 1, '关卡获得');
    this.whenSeen(() => mgrDirector.openDialog('vGotPartDialog', { partId }));
  }

  doGoOn(): void {
    playNextStage(StageType.line, { bDrawCostEnergy: false });
  }

  onTouchButtonNext(event: EventTouchEx): void {
    if (event.isClick()) this._offer.watchOr(() => this.doGoOn());
  }

  onTouchButtonAd(event: EventTouchEx): void {
    if (event.isClick()) this._offer.watch();
  }
}

import type { Node } from '@/engine';
import { bind, DialogBase, ScleableButton, type StageType, Tools } from '@/framework';
import { mgrGame } from '@/level/mgrGame';
import { playStage } from '@/player/progress/kinds';
import { stages } from '@/player/progress/stages';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrTip } from '@/shell/tips/mgrTip';
import { closeGridOf, openGridFor } from '../gridAds';

export interface ChooserContext {
  stageType?: StageType;
  /** A locked stage may be opened for a video. Settled when the dialog opens. */
  bCanAd?: boolean;
}

/** Opens any single stage and enters it. */
const CHOOSE_VIDEO = 'video_vStageChooseDialog_choose';

/** Seconds after a tap in which no second one counts. */
export const TAP_GUARD = 0.5;

/** Lets the player into the stages of a kind that are open, and into the others for a video. */
export abstract class StageChooser extends DialogBase<ChooserContext> {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);

  lastTouchTime = 0;

  protected abstract readonly kind: StageType;
  /** Entering a stage costs energy, while the game counts energy. */
  protected readonly bCostsEnergy: boolean = false;
  /** Where the icon of another game stands, as a share of the screen's width. */
  protected readonly gridX: number = 0.9;

  constructor(context?: ChooserContext) {
    super(context);
    this.context.bImmediately = true;
  }

  protected get manager() {
    return stages[this.kind];
  }

  override _isFullscreenDialog(): boolean {
    return true;
  }

  /** Builds what shows the stages. */
  abstract buildUi(): void;
  /** Shows them, from where the player goes on. */
  abstract fillData(): void;
  /** The player has turned back on his way to a stage. By then a video may have opened it. */
  abstract onMsgWarpSceneAbandoned(): void;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.buildUi();
    this.fillAd();
    this.fillData();
    openGridFor(this, 2, this.gridX, 0.9, 'game_right_single');
    this.registerListeners({
      MSG_AD_EVENT_SUCCESSD: this.onMsgAdEventSuccessd,
      MSG_WARP_SCENE_ABANDONED: this.onMsgWarpSceneAbandoned,
    });
  }

  override onDestroy(): void {
    super.onDestroy();
    closeGridOf(this);
  }

  fillAd(): void {
    this.context.bCanAd = mgrAd.preCheckAdNoCd(CHOOSE_VIDEO);
    if (this.context.bCanAd) mgrSdk.statisVideoPointEvent(CHOOSE_VIDEO, 1);
  }

  onClickItem(stageId: number, item: Node): void {
    if (Tools.timeSince(this.lastTouchTime) <= TAP_GUARD) return;
    this.lastTouchTime = Tools.time();
    if (this.manager.getStageInfo(stageId).bUnlock)
      this._pay(item, () => this.doEnterGame(stageId));
    else if (this.context.bCanAd) mgrAd.triggerAdEvent(CHOOSE_VIDEO, { stageId }, true);
    else mgrTip.showMsgTip('尚未解锁');
  }

  private _pay(item: Node, then: () => void): void {
    if (!this.bCostsEnergy || !mgrGame.isOpenEnergy()) {
      then();
      return;
    }
    if (!mgrGame.tryTakeOffEnergy()) return;
    this.onEnergySpent();
    mgrGame.playTakeOffEnergy(Tools.getNodeWorldPosAR(item), then);
  }

  /** The stage will be entered: nothing else may be by then. */
  protected onEnergySpent(): void {}

  doEnterGame(stageId: number): void {
    this.manager.setCurStageId(stageId);
    playStage(this.kind, stageId);
  }

  onMsgAdEventSuccessd({ adEventId, userData }: { adEventId: string; userData: object }): void {
    const stageId = Number(Reflect.get(userData, 'stageId') ?? 0);
    if (adEventId !== CHOOSE_VIDEO || !stageId) return;
    this.manager.unlockStage(stageId);
    this.doEnterGame(stageId);
  }
}

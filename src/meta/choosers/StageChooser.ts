import type { Node } from '@/engine';
import {
  bind,
  bindOptional,
  DialogBase,
  type EventTouchEx,
  type PreloadEntry,
  ScleableButton,
  type StageType,
  singlePageReuseList,
  Tools,
} from '@/framework';
import { mgrGame } from '@/level/mgrGame';
import { mgrAd } from '@/shell/mgrAd';
import { mgrCop } from '@/shell/mgrCop';
import { mgrDirector } from '@/shell/mgrDirector';
import { mgrSdk } from '@/shell/mgrSdk';
import { mgrTip } from '@/shell/mgrTip';
import { closeGridOf, openGridFor } from '../gridAds';
import { playStage } from '../kinds';
import { stageManagers } from '../progress/stageManagers';
import { driftClouds } from './driftClouds';
import { STAGES_PER_PAGE, vStageChoosePage } from './vStageChoosePage';

export interface ChooserContext {
  stageType?: StageType;
  /** A locked stage may be opened for a video. Settled when the dialog opens. */
  bCanAd?: boolean;
}

/** Opens any single stage and enters it. */
export const CHOOSE_VIDEO = 'video_vStageChooseDialog_choose';

/** Seconds after a tap in which no second one counts. */
export const TAP_GUARD = 0.5;

const pageOf = (stageId: number) => Math.floor((stageId - 1) / STAGES_PER_PAGE);

/** Shows the stages of a kind, ten doors to a page, and opens where the player goes on. */
export abstract class StageChooser extends DialogBase<ChooserContext> {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  buttonLeft = bind(ScleableButton, this.onTouchButtonLeft);
  buttonRight = bind(ScleableButton, this.onTouchButtonRight);
  nodeBtnLeft = bind();
  nodeBtnRight = bind();
  nodePage = bind();
  buttonAdvActivity = bindOptional(ScleableButton, this.onTouchButtonAdvActivity);
  nodeCloudParent = bindOptional();
  /** Keeps further touches away once energy has been spent. */
  nodeTouchMask = bindOptional();

  readonly _list = new singlePageReuseList<number>();
  _pageId = 0;
  lastTouchTime = 0;

  protected abstract readonly kind: StageType;
  /** Entering a stage costs energy, while the game counts energy. */
  protected readonly bCostsEnergy: boolean = false;

  protected get manager() {
    return stageManagers[this.kind];
  }

  override _getPreloadRess(): PreloadEntry[] {
    return [
      { assetType: 'prefab', path: 'view/node/vStageChoosePage' },
      { assetType: 'prefab', path: 'view/node/vStageChooseItem' },
    ];
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.buildUi();
    this.fillAd();
    this.fillData();
    this.uiFadeIn();
    const activity = this.buttonAdvActivity?.node;
    if (activity) activity.active = mgrCop.getNumberValue('b_open_adv_activity') === 1;
    openGridFor(this, 2, 0.9, 0.9, 'game_right_single');
    this.registerListeners({ MSG_AD_EVENT_SUCCESSD: this.onMsgAdEventSuccessd });
  }

  override onDestroy(): void {
    super.onDestroy();
    closeGridOf(this);
  }

  // --- pages

  buildUi(): void {
    const fOnClick = (stageId: number, item: Node) => this.onClickItem(stageId, item);
    this._list
      .setCreator(
        (page) => void page.addChild(new vStageChoosePage({ fOnClick, stageType: this.kind })),
      )
      .setSettor((page, pageId) => {
        (page.children[0] as vStageChoosePage).fillData(pageId, this.context.bCanAd!);
      })
      .setMoveCallFn(() => this.refreshList());
    this._list.space = mgrDirector.fullWidth;
    this.nodePage.addChild(this._list);
    if (this.nodeTouchMask) this.nodeTouchMask.active = false;
  }

  fillAd(): void {
    this.context.bCanAd = mgrAd.preCheckAdNoCd(CHOOSE_VIDEO);
    if (this.context.bCanAd) mgrSdk.statisVideoPointEvent(CHOOSE_VIDEO, 1);
  }

  /** Opens at the page of the next stage, without a slide. */
  fillData(): void {
    const count = Math.ceil(this.manager.getCurMaxStageId() / STAGES_PER_PAGE);
    this._list.setDatas(Array.from({ length: count }, (_, i) => i));
    this._pageId = pageOf(this.manager.getCurStageId());
    this._list.curIndex = this._pageId;
    this._list.moveToPage(this._pageId);
  }

  uiFadeIn(): void {
    if (this.nodeCloudParent) driftClouds(this.nodeCloudParent);
  }

  fillPage(pageId: number): void {
    if (pageId === this._pageId) return;
    this._pageId = pageId;
    this._list.moveToPage(pageId);
  }

  refreshList(): void {
    const index = this._list.getCurIndex();
    this.nodeBtnLeft.active = index > 0;
    this.nodeBtnRight.active = index < this._list.getDatas().length - 1;
  }

  isHavePageId(pageId: number): boolean {
    return pageId >= 0 && pageId < this._list.getDatas().length;
  }

  // --- stages

  onClickItem(stageId: number, item: Node): void {
    const now = Tools.time();
    if (now - this.lastTouchTime <= TAP_GUARD) return;
    this.lastTouchTime = now;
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
    if (this.nodeTouchMask) this.nodeTouchMask.active = true;
    mgrGame.playTakeOffEnergy(Tools.getNodeWorldPosAR(item), then);
  }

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

  // --- buttons

  onTouchButtonLeft(event: EventTouchEx): void {
    if (event.isClick() && this.isHavePageId(this._pageId - 1)) this.fillPage(this._pageId - 1);
  }

  onTouchButtonRight(event: EventTouchEx): void {
    if (event.isClick() && this.isHavePageId(this._pageId + 1)) this.fillPage(this._pageId + 1);
  }

  onTouchButtonAdvActivity(event: EventTouchEx): void {
    if (event.isClick()) mgrDirector.openDialog('vAdvActivityDialog');
  }

  onTouchButtonClose(event: EventTouchEx): void {
    if (event.isClick()) this.closeDialog();
  }
}

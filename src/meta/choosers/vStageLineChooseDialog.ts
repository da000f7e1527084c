import {
  bind,
  DialogBase,
  type EventTouchEx,
  type PreloadEntry,
  ReuseLayouterVGrid,
  ReuseList,
  ScleableButton,
  StageType,
  Tools,
} from '@/framework';
import { forStages } from '@/level/stages';
import { mgrAd } from '@/shell/mgrAd';
import { mgrCfg } from '@/shell/mgrCfg';
import { mgrDirector } from '@/shell/mgrDirector';
import { mgrSdk } from '@/shell/mgrSdk';
import { mgrTip } from '@/shell/mgrTip';
import { closeGridOf, openGridFor } from '../gridAds';
import { mgrStageLine } from '../progress/mgrStageLine';
import { CHOOSE_VIDEO, type ChooserContext, TAP_GUARD } from './StageChooser';
import { vStageLineChooseItem } from './vStageLineChooseItem';

const COLUMNS = 4;

/** Drawing stages, beside the hero as he is dressed for them. */
export class vStageLineChooseDialog extends DialogBase<ChooserContext> {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  buttonShopPart = bind(ScleableButton, this.onTouchButtonShopPart);
  buttonShopPen = bind(ScleableButton, this.onTouchButtonShopPen);
  nodeList = bind();
  nodeRoleSpine = bind();

  readonly _list = new ReuseList<number>();
  lastTouchTime = 0;

  constructor(context?: DialogBase<ChooserContext>['context']) {
    super(context);
    this.context.bImmediately = true;
  }

  override _getResourceName(): string {
    return 'dialog/vStageLineChooseDialog';
  }

  override _isFullscreenDialog(): boolean {
    return true;
  }

  override _getPreloadRess(): PreloadEntry[] {
    const pictures = new Set<string>();
    mgrCfg.forDb_from_stage_line_db((_id, { stageIcon, stageIconLock }) => {
      pictures.add(stageIcon).add(stageIconLock);
    });
    return [
      { assetType: 'prefab', path: 'view/node/vStageLineChooseItem' },
      ...[...pictures].map((path) => ({ assetType: 'picture', path })),
    ];
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.buildUi();
    this.fillAd();
    this.fillData();
    openGridFor(this, 2, 0.35, 0.9, 'game_right_single');
    this.registerListeners({ MSG_AD_EVENT_SUCCESSD: this.onMsgAdEventSuccessd });
  }

  override onDestroy(): void {
    super.onDestroy();
    closeGridOf(this);
  }

  buildUi(): void {
    const fOnClick = (stageId: number) => this.onClickItem(stageId);
    const { width, height } = this.nodeList;
    this._list
      .setLayouter(new ReuseLayouterVGrid().setCellSize(120, 110).setCols(COLUMNS).setGap(10, 10))
      .setCreator((cell) => void cell.addChild(new vStageLineChooseItem({ fOnClick })))
      .setSetter((cell, stageId) => {
        (cell.children[0] as vStageLineChooseItem).fillData(stageId, this.context.bCanAd!);
      });
    this.nodeList.addChild(this._list);
    this._list.setContentSize(width, height);
  }

  fillAd(): void {
    this.context.bCanAd = mgrAd.preCheckAdNoCd(CHOOSE_VIDEO);
    if (this.context.bCanAd) mgrSdk.statisVideoPointEvent(CHOOSE_VIDEO, 1);
  }

  /** Opens at the next stage, with the row before it still in sight. */
  fillData(): void {
    const stageIds: number[] = [];
    forStages(StageType.line, (stageId, { type }) => {
      if (type === 1) stageIds.push(stageId);
    });
    this._list.setDatas(stageIds);
    const next = stageIds.indexOf(mgrStageLine.getCurStageId());
    this._list.scrollToIndex(Math.max(0, next - COLUMNS), undefined, 0);
  }

  onClickItem(stageId: number): void {
    const now = Tools.time();
    if (now - this.lastTouchTime <= TAP_GUARD) return;
    this.lastTouchTime = now;
    if (mgrStageLine.getStageInfo(stageId).bUnlock) this.doEnterGame(stageId);
    else if (this.context.bCanAd) mgrAd.triggerAdEvent(CHOOSE_VIDEO, { stageId }, true);
    else mgrTip.showMsgTip('尚未解锁');
  }

  doEnterGame(stageId: number, bDrawCostEnergy = false): void {
    mgrStageLine.setCurStageId(stageId);
    mgrDirector.warpSceneWithEffect('vGameLineScene', { stageId, bDrawCostEnergy });
  }

  onMsgAdEventSuccessd({ adEventId, userData }: { adEventId: string; userData: object }): void {
    const stageId = Number(Reflect.get(userData, 'stageId') ?? 0);
    if (adEventId !== CHOOSE_VIDEO || !stageId) return;
    mgrStageLine.unlockStage(stageId);
    this.doEnterGame(stageId);
  }

  onTouchButtonClose(event: EventTouchEx): void {
    if (event.isClick()) this.closeDialog();
  }

  onTouchButtonShopPart(event: EventTouchEx): void {
    if (event.isClick()) mgrDirector.openDialog('vShopPartDialog');
  }

  onTouchButtonShopPen(event: EventTouchEx): void {
    if (event.isClick()) mgrDirector.openDialog('vShopPenDialog');
  }
}

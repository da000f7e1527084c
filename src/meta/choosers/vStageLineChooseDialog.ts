/*
 * Shows the drawing stages in a grid and opens the shops for the hero's outfit and pens. The list
 * asks for cells as it needs them, and a click on one returns through fOnClick to the inherited
 * onClickItem. Entering a stage is overridden here, because these stages run in a scene of their
 * own.
 */
import {
  bind,
  type EventTouchEx,
  type PreloadEntry,
  ReuseLayouterVGrid,
  type ReuseList,
  ScleableButton,
  StageType,
} from '@/framework';
import { forStages } from '@/player/progress/rows';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { listIn } from '../kit/listIn';
import { StageChooser } from './StageChooser';
import { vStageLineChooseItem } from './vStageLineChooseItem';

/**
 * Four cells of 120 and three gaps of 10 make 510 pixels, which fits the list node of 520. The
 * scrolling in fillData also counts in rows of this length.
 */
const COLUMNS = 4;

/** Drawing stages, beside the hero as he is dressed for them. */
export class vStageLineChooseDialog extends StageChooser {
  buttonShopPart = bind(ScleableButton, this.onTouchButtonShopPart);
  buttonShopPen = bind(ScleableButton, this.onTouchButtonShopPen);
  nodeList = bind();
  nodeRoleSpine = bind();

  _list: ReuseList<number> = null!;

  protected override readonly kind = StageType.line;
  protected override readonly gridX = 0.35;

  override _getResourceName(): string {
    return 'dialog/vStageLineChooseDialog';
  }

  override _getPreloadRess(): PreloadEntry[] {
    // Stages may share a picture, and the set keeps each path from being listed twice.
    const pictures = new Set<string>();
    mgrCfg.forDb_from_stage_line_db((_id, { stageIcon, stageIconLock }) => {
      pictures.add(stageIcon).add(stageIconLock);
    });
    return [
      { assetType: 'prefab', path: 'view/node/vStageLineChooseItem' },
      ...[...pictures].map((path) => ({ assetType: 'picture', path })),
    ];
  }

  override buildUi(): void {
    // The arrow reads _list at the time of the click, so it may be made before the list is
    // assigned.
    const fOnClick = (stageId: number) => this.onClickItem(stageId, this._list);
    this._list = listIn(
      this.nodeList,
      new ReuseLayouterVGrid().setCellSize(120, 110).setCols(COLUMNS).setGap(10, 10),
      () => new vStageLineChooseItem({ fOnClick }),
      (item, stageId: number) => item.fillData(stageId, this.context.bCanAd!),
    );
  }

  /** The row before the next stage stays in sight. */
  override fillData(): void {
    const stageIds: number[] = [];
    forStages(StageType.line, (stageId, { type }) => {
      // Rows of another type are left out, so an index in the list need not be the stage id minus
      // one.
      if (type === 1) stageIds.push(stageId);
    });
    this._list.setDatas(stageIds);
    const next = stageIds.indexOf(this.manager.getCurStageId());
    // With the next stage at index 9 the list scrolls to 5, which is in the row above it. In the
    // first row the difference is negative, as it is when indexOf finds nothing and gives -1; both
    // then start at the top.
    this._list.scrollToIndex(Math.max(0, next - COLUMNS), undefined, 0);
  }

  override onMsgWarpSceneAbandoned(): void {
    // doEnterGame sets the current stage before the scene changes. If the change is given up, the
    // cells on show are redrawn so that the mark of the next stage agrees with it.
    this._list.refreshActiveCells();
  }

  override doEnterGame(stageId: number, bDrawCostEnergy = false): void {
    this.manager.setCurStageId(stageId);
    mgrDirector.warpSceneWithEffect('vGameLineScene', { stageId, bDrawCostEnergy });
  }

  onTouchButtonShopPart(event: EventTouchEx): void {
    if (event.isClick()) mgrDirector.openDialog('vShopPartDialog');
  }

  onTouchButtonShopPen(event: EventTouchEx): void {
    if (event.isClick()) mgrDirector.openDialog('vShopPenDialog');
  }
}

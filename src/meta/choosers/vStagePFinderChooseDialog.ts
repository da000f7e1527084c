/*
 * Lists the paintings and starts the chosen one in the chosen mode. Each row reports a stage id
 * together with a mode, and both travel through the tap guard into the progress manager and then
 * to playStage.
 */
import {
  bind,
  DialogBase,
  type GameModel,
  type PreloadEntry,
  ReuseLayouterVBox,
  type ReuseList,
  ScleableButton,
  StageType,
  Tools,
} from '@/framework';
import { playStage } from '@/player/progress/kinds';
import { mgrStagePFinder } from '@/player/progress/mgrStagePFinder';
import { forStages } from '@/player/progress/rows';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { listIn } from '../kit/listIn';
import { TAP_GUARD } from './StageChooser';
import { vStagePFinderChooseItem } from './vStagePFinderChooseItem';

/** Paintings to search, and how hard each shall be. Those that are done come last. */
export class vStagePFinderChooseDialog extends DialogBase {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  nodeContent = bind();

  _list: ReuseList<number> = null!;
  /**
   * Time of the last accepted tap. It is shared by all rows, so a quick tap on a second painting
   * is refused too.
   */
  lastTouchTime = 0;

  override _getResourceName(): string {
    return 'dialog/vStagePFinderChooseDialog';
  }

  override _getPreloadRess(): PreloadEntry[] {
    const list = [{ assetType: 'prefab', path: 'view/node/vStagePFinderChooseItem' }];
    mgrCfg.forDb_from_stage_pfinder_db((_id, { type, icon }) => {
      // The same test on type as in fillData, so pictures are loaded just for paintings that can
      // be listed.
      if (type === 1) list.push({ assetType: 'picture', path: icon });
    });
    return list;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.bindUI();
  }

  bindUI(): void {
    const fOnClick = (stageId: number, gameModel: GameModel) =>
      this.onClickItem(stageId, gameModel);
    this._list = listIn(
      this.nodeContent,
      new ReuseLayouterVBox().setCellSize(778, 160),
      () => new vStagePFinderChooseItem({ fOnClick }),
      (item, stageId: number) => item.fillData(stageId),
    );
    // Comes last because it hands its ids to the list made above.
    this.fillData();
  }

  fillData(): void {
    const entries: { stageId: number; order: number }[] = [];
    forStages(StageType.pfinder, (stageId, { type }) => {
      // 0 while some mode is still to be passed and 1 once all are, which puts finished paintings
      // at the end.
      const order = Number(mgrStagePFinder.getStagePassAll(stageId));
      if (type === 1) entries.push({ stageId, order });
    });
    this._list.setDatas(Tools.sortArrayByField(entries, 'order').map(({ stageId }) => stageId));
  }

  onClickItem(stageId: number, gameModel: GameModel): void {
    // A refused tap leaves lastTouchTime as it was, so steady tapping gets through again once the
    // guard time is over.
    if (Tools.timeSince(this.lastTouchTime) <= TAP_GUARD) return;
    this.lastTouchTime = Tools.time();
    this.doEnterGame(stageId, gameModel);
  }

  doEnterGame(stageId: number, gameModel: GameModel): void {
    // The choice is stored first, so the progress manager already holds stage and mode when play
    // begins.
    mgrStagePFinder.setCurStageId(stageId, gameModel);
    playStage(StageType.pfinder, stageId, gameModel);
  }
}

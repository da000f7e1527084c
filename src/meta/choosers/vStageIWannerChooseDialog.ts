import {
  bind,
  DialogBase,
  type PreloadEntry,
  ReuseLayouterHBox,
  ReuseList,
  ScleableButton,
  StageType,
  Tools,
} from '@/framework';
import { playStage } from '@/player/progress/kinds';
import { mgrStageIWanner } from '@/player/progress/mgrStageIWanner';
import { forStages } from '@/player/progress/rows';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { vStageIWannerChooseItem } from './vStageIWannerChooseItem';

/** Climbing levels. Those that were won come last. */
export class vStageIWannerChooseDialog extends DialogBase {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  nodeList = bind();

  readonly list = new ReuseList<number>();

  override _getResourceName(): string {
    return 'dialog/vStageIWannerChooseDialog';
  }

  override _getPreloadRess(): PreloadEntry[] {
    return [{ assetType: 'prefab', path: 'view/node/vStageIWannerChooseItem' }];
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.buildUi();
    this.fillData();
  }

  buildUi(): void {
    const fOnClickItem = (stageId: number) => this.onTouchItem(stageId);
    const { width, height } = this.nodeList;
    this.list
      .setLayouter(new ReuseLayouterHBox().setCellSize(222, 290).setGap(10).setPending(15))
      .setCreator((cell) => void cell.addChild(new vStageIWannerChooseItem({ fOnClickItem })))
      .setSetter((cell, stageId) =>
        (cell.children[0] as vStageIWannerChooseItem).fillData(stageId),
      );
    this.nodeList.addChild(this.list);
    this.list.setContentSize(width, height);
  }

  fillData(): void {
    const entries: { stageId: number; bPass: number }[] = [];
    forStages(StageType.iwanner, (stageId) => {
      entries.push({ stageId, bPass: Number(mgrStageIWanner.getStageInfo(stageId).bPass) });
    });
    const sorted = Tools.sortArrayByField(entries, ['bPass', 'stageId']);
    this.list.setDatas(sorted.map(({ stageId }) => stageId));
  }

  /** Whether the stage can be entered. */
  checkStage(stageId: number): boolean {
    return mgrStageIWanner.getStageInfo(stageId).bUnlock;
  }

  onTouchItem(stageId: number): void {
    if (this.checkStage(stageId)) {
      playStage(StageType.iwanner, stageId);
      return;
    }
    const fOnStageUnlockSuc = () => this.list.refreshActiveCells();
    mgrDirector.openDialog('vStageIWannerUnlockDialog', { stageId, fOnStageUnlockSuc });
  }
}

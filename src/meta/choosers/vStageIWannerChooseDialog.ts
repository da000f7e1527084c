/*
 * Shows the climbing levels as a row of cards. The list is built once, then filled with sorted
 * stage ids. A tap on a card comes back through the callback given to it, and either starts the
 * stage or opens the dialog that unlocks it.
 */
import {
  bind,
  DialogBase,
  type PreloadEntry,
  ReuseLayouterHBox,
  type ReuseList,
  ScleableButton,
  StageType,
  Tools,
} from '@/framework';
import { playStage } from '@/player/progress/kinds';
import { mgrStageIWanner } from '@/player/progress/mgrStageIWanner';
import { forStages } from '@/player/progress/rows';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { listIn } from '../kit/listIn';
import { vStageIWannerChooseItem } from './vStageIWannerChooseItem';

/** Climbing levels. Those that were won come last. */
export class vStageIWannerChooseDialog extends DialogBase {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  nodeList = bind();

  list: ReuseList<number> = null!;

  override _getResourceName(): string {
    return 'dialog/vStageIWannerChooseDialog';
  }

  override _getPreloadRess(): PreloadEntry[] {
    return [{ assetType: 'prefab', path: 'view/node/vStageIWannerChooseItem' }];
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    // The list has to exist before fillData hands it the ids.
    this.buildUi();
    this.fillData();
  }

  buildUi(): void {
    const fOnClickItem = (stageId: number) => this.onTouchItem(stageId);
    this.list = listIn(
      this.nodeList,
      new ReuseLayouterHBox().setCellSize(222, 290).setGap(10).setPending(15),
      () => new vStageIWannerChooseItem({ fOnClickItem }),
      (item, stageId: number) => item.fillData(stageId),
    );
  }

  fillData(): void {
    const entries: { stageId: number; bPass: number }[] = [];
    forStages(StageType.iwanner, (stageId) => {
      // As a number, bPass is 0 or 1 and can serve as a sort key.
      entries.push({ stageId, bPass: Number(mgrStageIWanner.getStageInfo(stageId).bPass) });
    });
    // The stage id settles the order among equals: with 1 and 3 won out of 1 to 4, the row reads
    // 2, 4, 1, 3.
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
    // The order does not depend on bUnlock, so after an unlock it is enough to redraw the cells on
    // show.
    const fOnStageUnlockSuc = () => this.list.refreshActiveCells();
    mgrDirector.openDialog('vStageIWannerUnlockDialog', { stageId, fOnStageUnlockSuc });
  }
}

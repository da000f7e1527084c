import { type PreloadEntry, ReuseLayouterVGrid, type ReuseList } from '@/framework';
import type { JumpEntry } from '@/shell/bridge/ChannelInfo';
import { listIn } from '../kit/listIn';
import { GamesDialog } from './GamesDialog';
import { vWelfareItem } from './vWelfareItem';

/** A shelf full of other games. */
export class vWelfareDialog extends GamesDialog {
  override _getResourceName(): string {
    return 'dialog/vWelfareDialog';
  }

  override _getPreloadRess(): PreloadEntry[] {
    return [{ path: 'view/node/vWelfareItem', assetType: 'prefab' }];
  }

  protected _makeList(): ReuseList<JumpEntry> {
    return listIn(
      this.nodeList,
      new ReuseLayouterVGrid().setCellSize(112, 144).setCols(4).setGap(25, 20).setPending(15),
      () => new vWelfareItem(),
      (cell, entry: JumpEntry) => cell.fillData(entry),
    );
  }
}

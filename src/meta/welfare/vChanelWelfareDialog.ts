import { Sprite } from '@/engine';
import { bind, ReuseLayouterVBox, type ReuseList } from '@/framework';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import type { JumpEntry } from '@/shell/bridge/ChannelInfo';
import { listIn } from '../kit/listIn';
import { GamesDialog } from './GamesDialog';
import { vChanelWelfareItem } from './vChanelWelfareItem';

/** Counts the games that were tried, to be exchanged for a gift. */
const EXCHANGE_ITEM = 999;

/** Other games with a reward for trying them. */
export class vChanelWelfareDialog extends GamesDialog {
  nodeBtnClose = bind();
  spritePartIcon1 = bind(Sprite);
  spritePartIcon2 = bind(Sprite);

  override _getResourceName(): string {
    return 'dialog/vChanelWelfareDialog';
  }

  protected _makeList(): ReuseList<JumpEntry> {
    return listIn(
      this.nodeList,
      new ReuseLayouterVBox().setCellSize(372, 88).setGap(5).setPending(5),
      () => new vChanelWelfareItem(),
      (cell, entry: JumpEntry) => cell.fillData(entry),
    );
  }

  protected override _onGameTried(): void {
    super._onGameTried();
    mgrPlayer.addItemAmount(EXCHANGE_ITEM, 1, '福利任务物品');
  }
}

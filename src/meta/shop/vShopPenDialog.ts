/*
 * Shows the pens in the common shop. There is a single type, so the list is filled once on
 * loading, after the base has built it.
 */
import { ReuseLayouterVGrid, type ReuseList, RolePartType } from '@/framework';
import { listIn } from '../kit/listIn';
import { PartShop } from './PartShop';
import { vShopPenItem } from './vShopPenItem';

/** Pens for drawing lines. */
export class vShopPenDialog extends PartShop {
  protected readonly notYetText = '暂未获得该画笔~';

  override _getResourceName(): string {
    return 'dialog/vShopPenDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._showParts(RolePartType.pen);
  }

  protected _makeItems(): ReuseList<number> {
    // Five cells of 135 with four gaps of 10 take 715 of the shelf's 770.
    return listIn(
      this.nodeListItem,
      new ReuseLayouterVGrid().setCellSize(135, 175).setCols(5).setGap(10, 10).setPending(10),
      () => new vShopPenItem({ fOnClickItem: (partId) => this.onClickItem(partId) }),
      (cell, partId) => cell.fillData(partId),
    );
  }
}

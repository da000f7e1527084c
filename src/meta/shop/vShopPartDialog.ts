/*
 * Adds tabs and a dressed figure to the common shop. Choosing a tab redraws the tabs, refills the
 * list with that type and shows either the hero or the ball. Putting a part on or taking it off
 * comes back through _onDressed, which refreshes the cells, then the figure, and celebrates if the
 * part is now worn. The base must load first, because choosing the first tab already needs its
 * list.
 */
import { call, Node, Sprite, scaleTo, seq, sineOut } from '@/engine';
import {
  bind,
  CustomTween,
  type EventTouchEx,
  ReuseLayouterHBox,
  ReuseLayouterVGrid,
  type ReuseList,
  RolePartType,
} from '@/framework';
import { dressFigure } from '@/player/outfit/Dressed';
import { PartClass } from '@/player/outfit/parts';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { mgrTip } from '@/shell/tips/mgrTip';
import { Antics } from '../kit/Antics';
import { listIn } from '../kit/listIn';
import { PartShop } from './PartShop';
import { vShopPartItem } from './vShopPartItem';
import { vShopPartType } from './vShopPartType';

/** The dress-up shop: what the hero could wear, and how he looks in it. */
export class vShopPartDialog extends PartShop {
  nodeListType = bind();
  nodeRoleSpine = bind();
  nodeRoleCircle = bind(Node, this.onTouchNodeRoleCircle);
  spriteCircle = bind(Sprite);

  /** The chosen tab, 0 before there is one. */
  selectedType = 0;
  protected readonly notYetText = '暂未获得该部件~';
  private _types: ReuseList<number> = null!;

  override _getResourceName(): string {
    return 'dialog/vShopPartDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._types = listIn(
      this.nodeListType,
      new ReuseLayouterHBox().setCellSize(120, 60).setGap(5).setPending(5),
      () => new vShopPartType({ fOnClickType: (typeId) => this.onClickType(typeId) }),
      (tab, typeId: number) => tab.fillData(typeId, typeId === this.selectedType),
    ).setElasticEnabled(false);
    this._types.setDatas(wearableTypes());
    // Goes through the normal click to fill list and figure; it takes effect because selectedType
    // is still 0.
    this.onClickType(RolePartType.hat);
    hop(this.spriteCircle);
  }

  protected _makeItems(): ReuseList<number> {
    // Four cells of 120 with three gaps of 10 take 510 of the shelf's 540.
    return listIn(
      this.nodeListItem,
      new ReuseLayouterVGrid().setCellSize(120, 150).setCols(4).setGap(10, 10).setPending(5),
      () => new vShopPartItem({ fOnClickItem: (partId) => this.onClickItem(partId) }),
      (cell, partId) => cell.fillData(partId),
    );
  }

  onClickType(typeId: number): void {
    // A second click on the same tab would otherwise scroll the list back to its start.
    if (typeId === this.selectedType) return;
    this.selectedType = typeId;
    // Each tab compares itself with selectedType when redrawn, so the field has to be set before
    // this.
    this._types.refreshActiveCells();
    this._showParts(typeId);
    this.refreshRole();
  }

  protected override _onDressed(bPutOn: boolean): void {
    super._onDressed(bPutOn);
    this.refreshRole();
    if (bPutOn) this._rejoice();
  }

  refreshRole(): void {
    // The ball isn't worn on the body, so its tab shows it in place of the hero.
    const bBall = this.selectedType === RolePartType.circle;
    this.nodeRoleSpine.active = !bBall;
    this.nodeRoleCircle.active = bBall;
    // Both are dressed whichever is visible, so the hidden one is up to date when its tab is
    // chosen.
    dressFigure(this.nodeRoleSpine, [this.spriteCircle]);
  }

  onTouchNodeRoleCircle(event: EventTouchEx): void {
    if (event.isClick()) hop(this.spriteCircle);
  }

  /** He turns round to be seen from all sides. */
  private _rejoice(): void {
    // The ball stands on the same spot, so the stars fit it too, 120 above the ground.
    const { x, y } = this.nodeRoleSpine.worldPosition;
    mgrTip.playParticleOnce('kez_star_once_01', x, y + 120, null, this);
    if (this.nodeRoleSpine.active) this.nodeRoleSpine.getComponent(Antics)!.act();
    else hop(this.spriteCircle);
  }
}

/**
 * In the order of listOrder; types of another class, such as pens, have no tab here.
 */
function wearableTypes(): number[] {
  const rows = mgrCfg.getDbAndSortByField('part_type_db', 'listOrder');
  return rows.filter(({ type }) => type === PartClass.worn).map(({ id }) => id);
}

function hop({ node }: Sprite): void {
  // A click in the middle of a hop starts it afresh instead of running two at once.
  node.stopAllActions();
  const squash = scaleTo(0.1, 1.2, 0.8).ease(sineOut);
  // Wrapped in a call so that the endless motion starts after the hop, 0.1 + 0.12 + 0.15 = 0.37
  // seconds later.
  const rest = call(() => CustomTween.scaleForever(node, 0.8, 0.02));
  node.runAction(seq(squash, scaleTo(0.12, 0.9, 1.12), scaleTo(0.15, 1), rest));
}

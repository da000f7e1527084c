/*
 * Fills a shop cell for one part and reports clicks on it. A list hands in a part id through
 * fillData, which remembers the id and derives every look from whether the part is owned, worn or
 * to be had for a video. A click passes the remembered id to the context, so the shop decides what
 * it means.
 */
import { Label, Sprite } from '@/engine';
import { bind, type EventTouchEx, RolePartSource, ScleableButton, ViewBase } from '@/framework';
import { FOR_A_VIDEO, isOwned, isWorn, type Part, partOf } from '@/player/outfit/parts';
import { mgrAd } from '@/shell/ads/mgrAd';

interface PartItemContext {
  fOnClickItem: (partId: number) => void;
}

/** A part in a shop. */
export abstract class PartItem extends ViewBase<PartItemContext> {
  buttonBg = bind(ScleableButton, this.onTouchButtonBg);
  labelName = bind(Label);
  labelSource = bind(Label);
  nodeSelected = bind();
  spriteAdIcon = bind(Sprite);
  spriteIcon = bind(Sprite);

  /**
   * Replaced at each fill, since the lists reuse their cells; 0 until the first one.
   */
  partId = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.spriteAdIcon.path = mgrAd.getAdIconSpr();
  }

  @ViewBase.requireResourceLoaded
  fillData(partId: number): void {
    const part = partOf(partId);
    // An id without a part leaves the cell as it was, the old partId included.
    if (!part) return;
    const bOwned = isOwned(part);
    this.partId = partId;
    this.labelName.text = part.name;
    this.spriteIcon.path = part.icon;
    // Parts that can be neither worn nor had for a video are dimmed to about half, 130 of 255.
    this.spriteIcon.node.opacity = isWithinReach(part) ? 255 : 130;
    this.nodeSelected.active = isWorn(part);
    this.spriteAdIcon.node.active = !bOwned && part.source === FOR_A_VIDEO;
    this.labelSource.text = RolePartSource[part.source] ?? '';
    // Where a part comes from matters only until it is owned.
    this.labelSource.node.active = !bOwned;
    this.buttonBg.node.getComponent(Sprite)!.path = cellOf(part);
  }

  onTouchButtonBg(event: EventTouchEx): void {
    if (event.isClick()) this.context.fOnClickItem(this.partId);
  }
}

/** Others come only by playing. */
const isWithinReach = (part: Part) => isOwned(part) || part.source === FOR_A_VIDEO;

/**
 * Being worn is asked first, because a worn part would mostly pass the second test too and look
 * like any other.
 */
function cellOf(part: Part): string {
  if (isWorn(part)) return '2d/ui/shop/cellOn';
  return isWithinReach(part) ? '2d/ui/shop/cell' : '2d/ui/shop/cellLocked';
}

/*
 * Draws one stage as a door and reports taps on it. Filling it reads the stage's progress from the
 * manager of its kind and picks door, lock, video icon and title picture from that. A tap hands
 * the stage id and this node to the callback from the context, which decides whether the stage is
 * entered.
 */
import { Label, type Node, Sprite } from '@/engine';
import { bind, type EventTouchEx, ScleableButton, StageType, ViewBase } from '@/framework';
import { rattle } from '@/level/kit';
import { stages } from '@/player/progress/stages';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrCfg } from '@/shell/tables/mgrCfg';

interface ItemContext {
  stageType: StageType;
  fOnClick: (stageId: number, item: Node) => void;
}

/** The door of one stage. */
export class vStageChooseItem extends ViewBase<ItemContext> {
  buttonItem = bind(ScleableButton, this.onTouchButtonItem);
  labelId = bind(Label);
  nodeLock = bind();
  spriteAdIcon = bind(Sprite);
  /** What the stage is about, in kinds that have a picture of it. */
  spriteTitle = bind(Sprite);

  private _stageId = 0;

  override _getResourceName(): string {
    return 'node/vStageChooseItem';
  }

  /** @param bCanAd the stage can be opened for a video */
  @ViewBase.requireResourceLoaded
  fillData(stageId: number, bCanAd: boolean): void {
    // Kept for the title and for later taps. An item may be filled again for another stage, so
    // everything below is set for both cases, shown or hidden.
    this._stageId = stageId;
    const { stageType } = this.context;
    const { bUnlock } = stages[stageType].getStageInfo(stageId);
    this.buttonItem.node.getComponent(Sprite)!.path = doorOf(stageType, stageId);
    this.labelId.text = String(stageId);
    this.labelId.node.opacity = bUnlock ? 255 : 130;
    this.nodeLock.active = !bUnlock;
    // Only a locked stage offers a video; the icon's picture is fetched just when it will be seen.
    this.spriteAdIcon.node.active = !bUnlock && bCanAd;
    if (this.spriteAdIcon.node.active) this.spriteAdIcon.path = mgrAd.getAdIconSpr();
    this._showTitle();
  }

  private _showTitle(): void {
    const picture = titleOf(this.context.stageType, this._stageId);
    this.spriteTitle.node.active = !!picture;
    if (picture) this.spriteTitle.path = picture;
  }

  onTouchButtonItem(event: EventTouchEx): void {
    if (!event.isClick()) return;
    if (this.nodeLock.active) rattle(this.nodeLock, undefined, 14);
    // Called for locked doors too, since the chooser answers those with a video or a tip.
    this.context.fOnClick(this._stageId, this);
  }
}

/** The picture below a door. */
export function titleOf(stageType: StageType, stageId: number): string | undefined {
  if (stageType === StageType.word_game) return `2d/ui/stageWordGame/title${stageId}`;
  if (stageType !== StageType.dfinder) return undefined;
  // Undefined if the table has no such row, which hides the title.
  return mgrCfg.get_from_stage_dfinder_db(stageId)?.iconTitle;
}

function doorOf(stageType: StageType, stageId: number): string {
  const manager = stages[stageType];
  const { bPass, bUnlock } = manager.getStageInfo(stageId);
  const world = stageType === StageType.mirror ? 'mirrorStage' : 'stage';
  // Being locked comes first, so a locked door never looks current or done.
  if (!bUnlock) return `2d/ui/choose/${world}Locked`;
  const look = stageId === manager.getCurStageId() ? 'stageNow' : world;
  // The current stage looks the same in both worlds: once passed it gives stageNowDone, while
  // another passed mirror stage gives mirrorStageDone.
  return `2d/ui/choose/${look}${bPass ? 'Done' : ''}`;
}

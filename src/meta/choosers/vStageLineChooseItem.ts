/*
 * Fills a cell of the drawing list from two sources, the player's progress and the stage table,
 * and reports clicks with the stage id. Locked stages report them as well, so the receiver has to
 * deal with those.
 */
import { Label, Sprite } from '@/engine';
import { bind, type EventTouchEx, ScleableButton, ViewBase } from '@/framework';
import { mgrStageLine } from '@/player/progress/mgrStageLine';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrCfg } from '@/shell/tables/mgrCfg';

/** A drawing stage in the list. */
export class vStageLineChooseItem extends ViewBase<{ fOnClick: (stageId: number) => void }> {
  buttonItem = bind(ScleableButton, this.onTouchButtonItem);
  labelId = bind(Label);
  nodeLock = bind();
  nodeDone = bind();
  nodeNext = bind();
  spriteStageIcon = bind(Sprite);
  spriteStageIconLock = bind(Sprite);
  spriteAdIcon = bind(Sprite);

  private _stageId = 0;

  override _getResourceName(): string {
    return 'node/vStageLineChooseItem';
  }

  /** @param bCanAd the stage can be opened for a video */
  @ViewBase.requireResourceLoaded
  fillData(stageId: number, bCanAd: boolean): void {
    // Kept for the click, as the list can fill the same cell again with another stage.
    this._stageId = stageId;
    const { bPass, bUnlock } = mgrStageLine.getStageInfo(stageId);
    // The id must have a row in the table; a missing one would throw here.
    const { stageIcon, stageIconLock } = mgrCfg.get_from_stage_line_db(stageId)!;
    this.labelId.text = String(stageId);
    this.spriteStageIcon.path = stageIcon;
    // The open and the locked picture exclude each other: this line and the one for nodeLock take
    // opposite values of bUnlock.
    this.spriteStageIcon.node.active = bUnlock;
    this.spriteStageIconLock.path = stageIconLock;
    this.nodeLock.active = !bUnlock;
    this.nodeDone.active = bPass;
    this.nodeNext.active = stageId === mgrStageLine.getCurStageId();
    // An open stage needs no video, so the icon appears only where the stage is locked and bCanAd
    // allows it.
    this.spriteAdIcon.node.active = !bUnlock && bCanAd;
    if (this.spriteAdIcon.node.active) this.spriteAdIcon.path = mgrAd.getAdIconSpr();
  }

  onTouchButtonItem(event: EventTouchEx): void {
    if (event.isClick()) this.context.fOnClick(this._stageId);
  }
}

/*
 * Fills a climbing card from the progress of its stage and reports a click on it. The card decides
 * nothing about locked stages: it passes on the id, and the dialog that owns it chooses what
 * follows.
 */
import { Label, Sprite } from '@/engine';
import { bind, type EventTouchEx, qv, ScleableButton, ViewBase } from '@/framework';
import { mgrStageIWanner } from '@/player/progress/mgrStageIWanner';
import { climbTitleOf } from './climbTitles';

/** The card of a climbing level. */
export class vStageIWannerChooseItem extends ViewBase<{ fOnClickItem: (stageId: number) => void }> {
  buttonItem = bind(ScleableButton, this.onTouchButtonItem);
  spriteIcon = bind(Sprite);
  nodeFlag = bind();
  nodeLock = bind();
  labelStage = bind(Label);
  labelPercent = bind(Label);

  private _stageId = 0;

  override _getResourceName(): string {
    return 'node/vStageIWannerChooseItem';
  }

  @ViewBase.requireResourceLoaded
  fillData(stageId: number): void {
    // The list may give this card another stage later, so a click reads the id stored by the last
    // fill.
    this._stageId = stageId;
    const { bPass, bUnlock } = mgrStageIWanner.getStageInfo(stageId);
    this.spriteIcon.path = `2d/ui/choose/climb${stageId}`;
    // A locked level stays visible but dimmed, under its lock.
    this.spriteIcon.node.opacity = bUnlock ? 255 : 110;
    this.nodeFlag.active = bPass;
    this.nodeLock.active = !bUnlock;
    this.labelStage.text = climbTitleOf(stageId) ?? `第 ${stageId} 关`;
    const percent = mgrStageIWanner.getPassPercent(stageId);
    // The doubled percent sign prints a single one: 12.34 gives 12.3% before the words.
    this.labelPercent.text = qv.format('%.1f%% 的人登顶', percent);
  }

  onTouchButtonItem(event: EventTouchEx): void {
    if (event.isClick()) this.context.fOnClickItem(this._stageId);
  }
}

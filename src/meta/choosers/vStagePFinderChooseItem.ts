/*
 * Fills the row of a painting and turns a click on one of its buttons into a stage id and a mode.
 * The stored gameModel works as a count of passed modes, and the look and the use of all three
 * buttons follow from it. The current stage id lives in the context, where fillData puts it and
 * _choose reads it.
 */
import { Label, type Node, Sprite } from '@/engine';
import { bind, type EventTouchEx, GameModel, ScleableButton, ViewBase } from '@/framework';
import { mgrStagePFinder } from '@/player/progress/mgrStagePFinder';
import { mgrCfg } from '@/shell/tables/mgrCfg';

interface ItemContext {
  fOnClick?: (stageId: number, gameModel: GameModel) => void;
  stageId?: number;
}

/** A painting and its three modes, which open one after the other. */
export class vStagePFinderChooseItem extends ViewBase<ItemContext> {
  nodeLevel = bind();
  spriteIcon = bind(Sprite);
  labelTitle = bind(Label);
  buttonLevel1 = bind(ScleableButton, this.onTouchButtonLevel1);
  buttonLevel2 = bind(ScleableButton, this.onTouchButtonLevel2);
  buttonLevel3 = bind(ScleableButton, this.onTouchButtonLevel3);

  override _getResourceName(): string {
    return 'node/vStagePFinderChooseItem';
  }

  @ViewBase.requireResourceLoaded
  fillData(stageId: number): void {
    this.context.stageId = stageId;
    const info = mgrStagePFinder.getStageInfo(stageId);
    if (!info) return;
    // With gameModel at 1, button 0 is open and ticked, button 1 is open without a tick, and
    // button 2 is shut. At 0 only the first is open, and at 3 all are ticked.
    for (const [i, button] of this.nodeLevel.children.entries()) {
      show(button, 'done', i < info.gameModel);
      show(button, 'bgEnable', i <= info.gameModel);
      show(button, 'bgDisable', i > info.gameModel);
      // The look alone would not stop a click, so the button itself is switched off as well.
      button.getComponent(ScleableButton)!.enabled = i <= info.gameModel;
    }
    const row = mgrCfg.get_from_stage_pfinder_db(stageId);
    if (!row?.icon) return;
    this.spriteIcon.path = row.icon;
    this.labelTitle.text = row.title;
  }

  onTouchButtonLevel1(event: EventTouchEx): void {
    if (event.isClick()) this._choose(GameModel.EASY);
  }

  onTouchButtonLevel2(event: EventTouchEx): void {
    if (event.isClick()) this._choose(GameModel.ORDINARY);
  }

  onTouchButtonLevel3(event: EventTouchEx): void {
    if (event.isClick()) this._choose(GameModel.DIFFICULTY);
  }

  private _choose(gameModel: GameModel): void {
    // Without a callback in the context a click does nothing. The stage id is there only after
    // fillData has run.
    this.context.fOnClick?.(this.context.stageId!, gameModel);
  }
}

function show(button: Node, part: string, bShown: boolean): void {
  // The part must exist under that name in the prefab, or this throws.
  button.getChildByName(part)!.active = bShown;
}

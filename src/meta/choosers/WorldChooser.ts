/*
 * Adds two stage buttons to the paged chooser and makes entering a stage cost energy. What the
 * buttons do is left to the subclasses.
 */
import { bind, type EventTouchEx, ScleableButton } from '@/framework';
import { mgrGame } from '@/level/mgrGame';
import { createView } from '@/shell/frame/createView';
import { PagedStageChooser } from './PagedStageChooser';

/** Chooser of a world; the other one is a tap away. */
export abstract class WorldChooser extends PagedStageChooser {
  buttonStage = bind(ScleableButton, this.onTouchButtonStage);
  buttonStageMirror = bind(ScleableButton, this.onTouchButtonStageMirror);
  nodeBottomStage = bind();
  nodeTitleBar = bind();

  protected override readonly bCostsEnergy = true;

  override buildUi(): void {
    super.buildUi();
    // Without energy there is no title bar, and the buttons keep the height the prefab gave them;
    // otherwise both move to that of nodeBottomStage.
    if (!mgrGame.isOpenEnergy()) return;
    this.nodeTitleBar.addChild(createView('vTitleBar')!);
    this.buttonStage.node.y = this.nodeBottomStage.y;
    this.buttonStageMirror.node.y = this.nodeBottomStage.y;
  }

  abstract onTouchButtonStage(event: EventTouchEx): void;
  abstract onTouchButtonStageMirror(event: EventTouchEx): void;
}

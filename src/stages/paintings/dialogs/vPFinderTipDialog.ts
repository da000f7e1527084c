import { Label } from '@/engine';
import { bind, DialogBase, GameModel, ScleableButton } from '@/framework';

interface PFinderTipContext {
  /** Of the tasks. */
  count: number;
  /** The painting's name. */
  tip: string;
  gameModel: GameModel;
}

const TASKS: Record<GameModel, (count: number) => string> = {
  [GameModel.EASY]: (count) => `下方的 ${count} 件东西藏在画里，\n把它们一个个点出来！`,
  [GameModel.ORDINARY]: (count) => `读一读下方的 ${count} 个任务，\n在画里点出它们说的是谁！`,
  [GameModel.DIFFICULTY]: (count) => `画里缺了 ${count} 件物品，\n把它们拖到需要的地方！`,
};

/** Names the painting and tells what is wanted, while the clouds still hide it. */
export class vPFinderTipDialog extends DialogBase<PFinderTipContext> {
  nodeBg = bind();
  labelTip = bind(Label);
  labelContent = bind(Label);
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);

  override _getResourceName(): string {
    return 'dialog/vPFinderTipDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { count, tip, gameModel } = this.context;
    this.labelTip.text = tip;
    this.labelContent.text = TASKS[gameModel](count);
  }

  override isClickShadowClose(): boolean {
    return true;
  }
}

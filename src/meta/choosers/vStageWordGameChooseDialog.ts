import { StageType } from '@/framework';
import { StageChooser } from './StageChooser';

/** Word games. */
export class vStageWordGameChooseDialog extends StageChooser {
  protected override readonly kind = StageType.word_game;

  constructor(context?: StageChooser['context']) {
    super(context);
    this.context.bImmediately = true;
  }

  override _getResourceName(): string {
    return 'dialog/vStageWordGameChooseDialog';
  }

  override _isFullscreenDialog(): boolean {
    return true;
  }
}

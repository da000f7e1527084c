import { StageType } from '@/framework';
import { PagedStageChooser } from './PagedStageChooser';

/** Word games. */
export class vStageWordGameChooseDialog extends PagedStageChooser {
  protected override readonly kind = StageType.word_game;

  constructor(context?: PagedStageChooser['context']) {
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

import { StageType } from '@/framework';
import { PagedStageChooser } from './PagedStageChooser';

/** Suitcases to pack. */
export class vStagePuzzleChooseDialog extends PagedStageChooser {
  protected override readonly kind = StageType.puzzle;

  constructor(context?: PagedStageChooser['context']) {
    super(context);
    this.context.bImmediately = true;
  }

  override _getResourceName(): string {
    return 'dialog/vStagePuzzleChooseDialog';
  }

  override _isFullscreenDialog(): boolean {
    return true;
  }
}

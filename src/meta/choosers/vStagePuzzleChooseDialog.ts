import { StageType } from '@/framework';
import { StageChooser } from './StageChooser';

/** Suitcases to pack. */
export class vStagePuzzleChooseDialog extends StageChooser {
  protected override readonly kind = StageType.puzzle;

  constructor(context?: StageChooser['context']) {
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

/*
 * Sets the paged chooser to the puzzle stages and names its prefab; everything else is inherited.
 */
import { StageType } from '@/framework';
import { PagedStageChooser } from './PagedStageChooser';

/** Suitcases to pack. */
export class vStagePuzzleChooseDialog extends PagedStageChooser {
  protected override readonly kind = StageType.puzzle;

  override _getResourceName(): string {
    return 'dialog/vStagePuzzleChooseDialog';
  }
}

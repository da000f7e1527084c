/*
 * Sets the paged chooser to the word games and names its prefab; everything else is inherited.
 */
import { StageType } from '@/framework';
import { PagedStageChooser } from './PagedStageChooser';

/** Word games. */
export class vStageWordGameChooseDialog extends PagedStageChooser {
  protected override readonly kind = StageType.word_game;

  override _getResourceName(): string {
    return 'dialog/vStageWordGameChooseDialog';
  }
}

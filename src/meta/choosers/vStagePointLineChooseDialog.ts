/*
 * Sets the paged chooser to the yarn stages and keeps it from counting as a fullscreen dialog.
 */
import { StageType } from '@/framework';
import { PagedStageChooser } from './PagedStageChooser';

/** Yarn to untangle, on a card over the hub. */
export class vStagePointLineChooseDialog extends PagedStageChooser {
  protected override readonly kind = StageType.point_line;

  constructor(context?: PagedStageChooser['context']) {
    super(context);
    // Written after super, so it replaces whatever value the opener passed.
    this.context.bImmediately = false;
  }

  override _getResourceName(): string {
    return 'dialog/vStagePointLineChooseDialog';
  }

  override _isFullscreenDialog(): boolean {
    return false;
  }
}

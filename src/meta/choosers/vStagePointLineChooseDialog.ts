import { StageType } from '@/framework';
import { PagedStageChooser } from './PagedStageChooser';

/** Yarn to untangle. */
export class vStagePointLineChooseDialog extends PagedStageChooser {
  protected override readonly kind = StageType.point_line;

  override _getResourceName(): string {
    return 'dialog/vStagePointLineChooseDialog';
  }
}

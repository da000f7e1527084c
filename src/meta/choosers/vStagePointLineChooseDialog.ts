import { StageType } from '@/framework';
import { StageChooser } from './StageChooser';

/** Yarn to untangle. */
export class vStagePointLineChooseDialog extends StageChooser {
  protected override readonly kind = StageType.point_line;

  override _getResourceName(): string {
    return 'dialog/vStagePointLineChooseDialog';
  }
}

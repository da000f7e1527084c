import { mgrStageIWanner } from '@/player/progress/mgrStageIWanner';
import { VideoOffer } from './VideoOffer';

const REFILL = 2;

/** More teleports for a climber. */
export class vStageIWannerTransferAddDialog extends VideoOffer<{ fOnTransferAddSuc?: () => void }> {
  protected override readonly advId = 'video_vStageIWannerTransferAddDialog';

  override _getResourceName(): string {
    return 'dialog/vStageIWannerTransferAddDialog';
  }

  protected override grant(): void {
    mgrStageIWanner.tempStageInfo.transferCount += REFILL;
    this.context.fOnTransferAddSuc?.();
  }
}

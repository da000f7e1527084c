import type { EventTouchEx } from '@/framework';
import { mgrStageIWanner } from '@/player/progress/mgrStageIWanner';
import { VideoOffer } from './VideoOffer';

interface ClimbEnergyContext {
  fOnEnergyAddSuc?: () => void;
  fOnCancel?: () => void;
}

const REFILL = 5;

/** New lives for a climber who has lost his last one. Exactly one of the callbacks runs. */
export class vStageIWannerEnergyAddDialog extends VideoOffer<ClimbEnergyContext> {
  protected override readonly advId = 'video_vStageIWannerEnergyAddDialog';

  override _getResourceName(): string {
    return 'dialog/vStageIWannerEnergyAddDialog';
  }

  /** Another ad's success decides nothing here. */
  override onMsgAdEventSuccessd(event: { adEventId: string }): void {
    if (event.adEventId === this.advId) super.onMsgAdEventSuccessd(event);
  }

  protected override grant(): void {
    mgrStageIWanner.tempStageInfo.energy += REFILL;
    this.context.fOnEnergyAddSuc?.();
  }

  override onTouchButtonClose(event: EventTouchEx): void {
    if (!event.isClick() || this.bClosing) return;
    this.closeDialog();
    this.context.fOnCancel?.();
  }
}

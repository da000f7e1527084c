import { Sprite } from '@/engine';
import { bind } from '@/framework';
import { mgrStageIWanner } from '@/player/progress/mgrStageIWanner';
import { climbTitleOf } from '../choosers/climbTitles';
import { VideoOffer } from './VideoOffer';

interface UnlockContext {
  stageId?: number;
  fOnStageUnlockSuc?: () => void;
}

/** So many levels are offered by name. */
const NAMED = 3;

/** Opens a climbing level for a video. */
export class vStageIWannerUnlockDialog extends VideoOffer<UnlockContext> {
  spriteOffer = bind(Sprite);

  protected override readonly advId = 'video_vStageIWannerUnlockDialog';

  override _getResourceName(): string {
    return 'dialog/vStageIWannerUnlockDialog';
  }

  override fillData(): void {
    super.fillData();
    const { stageId } = this.context;
    const title = stageId && stageId <= NAMED ? climbTitleOf(stageId) : null;
    this.labelTitle.text = title ? `解锁《${title}》` : '解锁关卡';
    this.spriteOffer.path = `2d/ui/choose/climb${stageId ?? 1}`;
  }

  protected override grant(): void {
    mgrStageIWanner.unlockStage(this.context.stageId ?? 1);
    this.context.fOnStageUnlockSuc?.();
  }
}

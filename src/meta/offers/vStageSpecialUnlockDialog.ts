import { Label, Sprite } from '@/engine';
import { bind, type EventTouchEx, StageType } from '@/framework';
import { KINDS, openChooser } from '@/player/progress/kinds';
import { mgrStage } from '@/player/progress/mgrStage';
import { AD_NOT_READY, mgrAd } from '@/shell/ads/mgrAd';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { VideoOffer } from './VideoOffer';

interface UnlockContext {
  stageType?: StageType;
  /** The kind is open, and so is its chooser. */
  unlockCallback?: () => void;
}

/** Points in statistics: the video was asked for, the kind was opened. */
const STATIS = { asked: 60001, opened: 60002 } as const;

/** Opens a kind of stages for a video. */
export class vStageSpecialUnlockDialog extends VideoOffer<UnlockContext> {
  labelText = bind(Label);
  labelMirror = bind();
  spriteOffer = bind(Sprite);

  private get _kind(): StageType {
    return this.context.stageType || StageType.girl;
  }

  protected override get advId(): string {
    return KINDS[this._kind].unlockVideo;
  }

  override _getResourceName(): string {
    return 'dialog/vStageSpecialUnlockDialog';
  }

  override fillData(): void {
    const { unlockTitle, icon } = KINDS[this._kind];
    this.labelTitle.text = unlockTitle;
    this.spriteOffer.path = icon;
    this.labelMirror.active = this._kind === StageType.mirror;
    this.buttonAd.node.active = mgrAd.preCheckAdNoCd(this.advId);
    if (this.buttonAd.node.active) super.fillData();
    else this.labelText.text = AD_NOT_READY.replace('，', '，\n');
  }

  override onTouchButtonAd(event: EventTouchEx): void {
    super.onTouchButtonAd(event);
    if (event.isClick()) mgrSdk.statisCommonEvent(STATIS.asked, String(this._kind));
  }

  protected override grant(): void {
    mgrSdk.statisCommonEvent(STATIS.opened, String(this._kind));
    mgrStage.setStageTypeUnlocked(this._kind);
    openChooser(this._kind);
    this.context.unlockCallback?.();
  }
}

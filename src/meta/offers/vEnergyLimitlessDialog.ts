/*
 * Offers limitless energy, shows how many of the two videos were watched, and closes once the game
 * reports the limitless state. The count is kept by mgrGame, whose message redraws the label.
 */
import { Label } from '@/engine';
import { bind } from '@/framework';
import { mgrGame } from '@/level/mgrGame';
import { mgrTip } from '@/shell/tips/mgrTip';
import { VideoOffer } from './VideoOffer';

/** A day of energy without limit for two videos. The game counts them. */
export class vEnergyLimitlessDialog extends VideoOffer {
  labelCount = bind(Label);

  protected override readonly advId = 'video_vEnergyLimitlessDialog';

  override _getResourceName(): string {
    return 'dialog/vEnergyLimitlessDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ MSG_ENERGY_LIMITLESS_COUNT: this._showCount });
    // Needed at the start too: a player who has already watched one video sees 1 / 2 without
    // waiting for a message.
    this._showCount();
  }

  /** Stays for the second video. */
  override onMsgAdEventSuccessd({ adEventId }: { adEventId: string }): void {
    // Relies on mgrGame having counted the video before this listener runs.
    if (adEventId === this.advId && mgrGame.isEnergyLimitless())
      super.onMsgAdEventSuccessd({ adEventId });
  }

  protected override grant(): void {
    mgrTip.showMsgTip('无限体力已开启！');
  }

  private _showCount(): void {
    this.labelCount.text = `${mgrGame.getEnergyLimitlessLookAdCount()} / 2`;
  }
}

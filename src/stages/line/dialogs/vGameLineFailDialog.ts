/*
 * Runs the dialog of a lost line stage, whose restart leads back into the same stage. Both buttons
 * go through one PartOffer: the ad button starts its video directly, while restart hands over the
 * scene change as a callback. The message of a finished ad is passed on to the same offer.
 */
import { Sprite, Toggle } from '@/engine';
import { bind, type EventTouchEx, ScleableButton } from '@/framework';
import { ResultDialog } from '@/level/dialogs/ResultDialog';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { PartOffer } from './PartOffer';

/** For the scene. */
interface NextAttempt {
  stageId: number;
  bHint?: boolean;
}

/** A line stage is lost, where the remote settings want the player to be asked before he tries again. */
export class vGameLineFailDialog extends ResultDialog<NextAttempt> {
  buttonRestart = bind(ScleableButton, this.onTouchButtonRestart);
  buttonAd = bind(ScleableButton, this.onTouchButtonAd);
  nodeBtnAdGray = bind();
  toggleAd = bind(Toggle);
  spriteAdIcon = bind(Sprite);
  spritePartIcon = bind(Sprite);
  nodeTouchMask = bind();

  private readonly _offer = new PartOffer(this);

  override _getResourceName(): string {
    return 'dialog/vGameLineFailDialog';
  }

  init(): void {
    this.nodeTouchMask.active = false;
    this._offer.refreshGrayMode();
    this.registerListeners({ MSG_AD_EVENT_SUCCESSD: (ad) => this._offer.onMsgAdEventSuccessd(ad) });
  }

  onTouchButtonRestart(event: EventTouchEx): void {
    if (!event.isClick()) return;
    const { stageId, bHint } = this.context;
    // With bFail set, an Exchange in the new attempt leaves out its opening words, unless it is a
    // later one.
    const context = { stageId, bHint, bFail: true };
    this._offer.watchOr(() => mgrDirector.warpSceneWithEffect('vGameLineScene', context));
  }

  onTouchButtonAd(event: EventTouchEx): void {
    if (event.isClick()) this._offer.watch();
  }
}

import { backOut, call, delay, Label, Node, scaleTo, seq } from '@/engine';
import { bind, type EventTouchEx, type PreloadEntry, SceneBase, ScleableButton } from '@/framework';
import { privacy } from '../privacy';
import { velmora } from '../velmora';

interface FirstContext {
  /** The player has agreed, now or long ago: the game may begin. */
  fOnAgreed: () => void;
}

/** Seconds for which the notices stand; who has read them taps. */
const NOTICE_TIME = 1;

/** A notice that isn't complete has not been shown. */
const PICTURES = ['2d/ui/loading/background', '2d/ui/loading/hero', '2d/ui/common/panel'];

/** Who published the game and under which number; nothing is shown without it. */
const REGISTRATION: string = import.meta.env.VITE_REGISTRATION ?? '';

/** Shows the notices that have to be shown, and asks once whether anything may leave this device. */
export class vFirstScene extends SceneBase<FirstContext> {
  nodeNotice = bind(Node, this.onTouchNotice);
  labelRegistration = bind(Label);
  nodeConsent = bind();
  nodeTerms = bind();
  nodeDeclined = bind();
  labelDecline = bind(Label);
  buttonAgree = bind(ScleableButton, this.onTouchButtonAgree);
  buttonDecline = bind(ScleableButton, this.onTouchButtonDecline);

  override _getResourceName(): string {
    return 'scene/vFirstScene';
  }

  override _getPreloadRess(): PreloadEntry[] {
    return PICTURES.map((path) => ({ path, assetType: 'picture' }));
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.labelRegistration.text = REGISTRATION;
    this.nodeConsent.active = false;
    this.nodeDeclined.active = false;
    this.runAction(
      seq(
        delay(NOTICE_TIME),
        call(() => this._afterNotice()),
      ),
    );
  }

  onTouchNotice(event: EventTouchEx): void {
    if (event.isClick()) this._afterNotice();
  }

  private _afterNotice(): void {
    this.stopAllActions();
    this.nodeNotice.active = false;
    if (privacy.isAgreed()) {
      this._begin();
      return;
    }
    this.nodeConsent.active = true;
    this.nodeConsent.scale = 0.8;
    this.nodeConsent.runAction(scaleTo(0.25, 1).ease(backOut));
  }

  onTouchButtonAgree(event: EventTouchEx): void {
    if (!event.isClick()) return;
    privacy.agree();
    this._begin();
  }

  private _begin(): void {
    velmora().initSDK('agreePrivacy');
    this.context.fOnAgreed();
  }

  /** Nothing is sent and nothing begins; the same button leads back to the terms. */
  onTouchButtonDecline(event: EventTouchEx): void {
    if (!event.isClick()) return;
    const declines = this.nodeTerms.active;
    this.nodeTerms.active = !declines;
    this.nodeDeclined.active = declines;
    this.labelDecline.text = declines ? '再看看' : '不同意';
  }
}

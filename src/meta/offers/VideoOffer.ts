import { Label, Sprite } from '@/engine';
import { bind, DialogBase, type EventTouchEx, ScleableButton } from '@/framework';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrSdk } from '@/shell/bridge/mgrSdk';

/** Offers something for a video. It has done its duty once any video was watched to its end. */
export abstract class VideoOffer<Context extends object = object> extends DialogBase<Context> {
  buttonAd = bind(ScleableButton, this.onTouchButtonAd);
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  labelTitle = bind(Label);
  spriteAdIcon = bind(Sprite);

  /** The ad event that pays. */
  protected abstract get advId(): string;
  /** The video was watched to its end. */
  protected abstract grant(): void;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.fillData();
    this.registerListeners({ MSG_AD_EVENT_SUCCESSD: this.onMsgAdEventSuccessd });
  }

  fillData(): void {
    this.spriteAdIcon.path = mgrAd.getAdIconSpr();
    mgrSdk.statisVideoPointEvent(this.advId, 1);
  }

  onTouchButtonAd(event: EventTouchEx): void {
    if (event.isClick()) mgrAd.triggerAdEvent(this.advId, null, true);
  }

  onMsgAdEventSuccessd({ adEventId }: { adEventId: string }): void {
    if (this.bClosing) return;
    if (adEventId === this.advId) this.grant();
    this.closeDialog();
  }
}

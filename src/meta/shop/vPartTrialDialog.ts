/*
 * Offers one part for a video and puts it on once the video is rewarded. Loading fills the card,
 * arranges the buttons for the present banner and then listens for two messages: the reward, which
 * adds the part and closes the dialog, and the banner's coming or going, which arranges the
 * buttons anew. The ad button merely starts the video, so the dialog stays open if no reward
 * comes.
 */
import { Label, Sprite } from '@/engine';
import { bind, DialogBase, type EventTouchEx, ScleableButton } from '@/framework';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { iconScaleOf, PART_VIDEO, PART_VIDEO_REASON, partOf, putOn } from '@/player/outfit/parts';
import type { AdUserData } from '@/shell/ads/adRewards';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrBannerInt } from '@/shell/ads/mgrBannerInt';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { mgrCop } from '@/shell/tables/mgrCop';
import { watchForPart } from './watchForPart';

/**
 * Any value but exactly 1 counts as off.
 */
const isOn = (key: string) => mgrCop.getNumberValue(key) === 1;

/** The hero would like a part that the player doesn't own: it can be had for a video. */
export class vPartTrialDialog extends DialogBase<{ partId: number }> {
  buttonAd = bind(ScleableButton, this.onTouchButtonAd);
  // Only one of the three is ever seen: where it stands depends on the native banner.
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  buttonClose2 = bind(ScleableButton, this.onTouchButtonClose);
  buttonClose3 = bind(ScleableButton, this.onTouchButtonClose);
  buttonNative = bind(ScleableButton, this.onTouchButtonNative);
  nodeBtnNative = bind();
  labelTitle = bind(Label);
  labelDesc = bind(Label);
  spriteIcon = bind(Sprite);
  spriteAdIcon = bind(Sprite);

  override _getResourceName(): string {
    return 'dialog/vPartTrialDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.spriteAdIcon.path = mgrAd.getAdIconSpr();
    const part = partOf(this.context.partId);
    // Leaving here also skips the listeners and the count of the offer.
    if (!part) {
      this.closeDialog(true);
      return;
    }
    const word = mgrCfg.get_from_part_type_db(part.type)?.name || '部件';
    this.spriteIcon.path = part.icon;
    this.spriteIcon.node.scale = iconScaleOf(part);
    this.labelTitle.text = `好看的${word}`;
    this.labelDesc.text = `Quibby想要新的${word}！`;
    // The banner may be up already, and the message below tells only of later changes.
    this._arrangeButtons(mgrBannerInt.isNativeBannerShowing());
    mgrSdk.statisVideoPointEvent(PART_VIDEO, 1);
    this.registerListeners({
      MSG_AD_EVENT_SUCCESSD: this.onMsgAdEventSuccessd,
      MSG_NATIVE_BAR_SHOW: ({ show }) => this._arrangeButtons(show),
    });
  }

  /**
   * With a banner, the first switch at 1 and the second at 0, the native button and buttonClose2
   * are seen. With both at 1 it is the native button and buttonClose3, and without a banner
   * buttonClose alone.
   */
  private _arrangeButtons(bBanner: boolean): void {
    const bNative = bBanner && isOn('b_native_banner_button_show2');
    // Tied to bNative, so that exactly one close button is active in each case.
    const bAtEdge = bNative && isOn('b_native_banner_up2');
    this.nodeBtnNative.active = bNative;
    this.buttonClose.node.active = !bNative;
    this.buttonClose2.node.active = bNative && !bAtEdge;
    const { node } = this.buttonClose3;
    node.active = bAtEdge;
    // Puts the button's lower edge on the screen's bottom, then moves it by the surplus. Heights
    // of 60 and 640 give -290 before the surplus is taken off.
    node.y = (node.height - mgrDirector.height) / 2 - mgrDirector.getBottomSurplusHeight(true);
  }

  onMsgAdEventSuccessd({ adEventId, userData }: { adEventId: string; userData: AdUserData }): void {
    // The part comes from the video's own data, not from the context.
    const part = partOf(Number(userData.partId));
    if (adEventId !== PART_VIDEO || !part) return;
    // Added before putOn, so that the part is the player's when it is worn.
    mgrPlayer.addItemAmount(part.id, 1, PART_VIDEO_REASON);
    putOn(part);
    this.closeDialog();
  }

  onTouchButtonAd(event: EventTouchEx): void {
    if (event.isClick()) watchForPart(this.context.partId);
  }

  onTouchButtonNative(event: EventTouchEx): void {
    if (!event.isClick()) return;
    // Hidden until _arrangeButtons next shows it; buttonClose2 or buttonClose3 remains for
    // leaving.
    this.nodeBtnNative.active = false;
    this.sendMsg('MSG_EXTRA_NATIVE_BANNER_CLICK');
  }
}

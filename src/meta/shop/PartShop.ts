/*
 * Runs what the shops share: filling the list, the click on a cell and the reward after a video. A
 * subclass builds its list in _makeItems and calls _showParts with a type. A click dresses an
 * owned part, starts a video or shows a tip; the reward message then adds the part and goes
 * through the same click to put it on.
 */
import { bind, DialogBase, type ReuseList, ScleableButton } from '@/framework';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import {
  FOR_A_VIDEO,
  isOwned,
  isWorn,
  PART_VIDEO,
  PART_VIDEO_REASON,
  type Part,
  partOf,
  partsOfType,
  putOn,
  takeOff,
} from '@/player/outfit/parts';
import type { AdUserData } from '@/shell/ads/adRewards';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { mgrTip } from '@/shell/tips/mgrTip';
import { watchForPart } from './watchForPart';

/** Rustling cloth. */
const DRESSING_SOUND = 180;

/** Where parts are chosen and had for a video: what both shops have in common. */
export abstract class PartShop extends DialogBase {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  nodeListItem = bind();

  /**
   * Null until onResourceLoaded has run, so _showParts must not be called earlier.
   */
  _items: ReuseList<number> = null!;
  /** Said of a part that only playing brings. */
  protected abstract readonly notYetText: string;

  protected abstract _makeItems(): ReuseList<number>;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    // Built here, once the bound nodes exist; subclasses fill it after their super call.
    this._items = this._makeItems();
    this.registerListeners({ MSG_AD_EVENT_SUCCESSD: this.onMsgAdEventSuccessd });
  }

  /** What the player lacks is offered for a video while there are videos. What he has is always there. */
  protected _showParts(type: number): void {
    const bVideo = mgrAd.preCheckAdNoCd(PART_VIDEO);
    const isForVideo = ({ source }: Part) => source === FOR_A_VIDEO;
    const parts = partsOfType(type);
    // Without videos, an unowned video part drops out, while an owned one and those from other
    // sources stay.
    const shown = parts.filter((part) => bVideo || !isForVideo(part) || isOwned(part));
    this._items.setDatas(shown.map(({ id }) => id));
    this._items.scrollToIndex(0, undefined, 0);
    // Asks all parts of the type, not the shown ones, so the offer is counted even if each video
    // part is owned already.
    if (bVideo && parts.some(isForVideo)) mgrSdk.statisVideoPointEvent(PART_VIDEO, 1);
  }

  onClickItem(partId: number): void {
    const part = partOf(partId);
    if (!part) return;
    if (isOwned(part)) {
      if (isWorn(part)) takeOff(part);
      else putOn(part);
      mgrSound.play(DRESSING_SOUND);
      // isWorn is asked again, because takeOff may leave a part on, as with the last ball.
      this._onDressed(isWorn(part));
    } else if (part.source === FOR_A_VIDEO) watchForPart(partId);
    else mgrTip.showMsgTip(this.notYetText);
  }

  protected _onDressed(_bPutOn: boolean): void {
    this._items.refreshActiveCells();
  }

  onMsgAdEventSuccessd({ adEventId, userData }: { adEventId: string; userData: AdUserData }): void {
    const partId = Number(userData.partId);
    // Rewards of other videos arrive here too. A missing or zero partId gives NaN or 0, and both
    // stop here.
    if (adEventId !== PART_VIDEO || !partId) return;
    mgrPlayer.addItemAmount(partId, 1, PART_VIDEO_REASON);
    mgrDirector.openDialog('vGotPartDialog', { partId, bFromShop: true });
    const part = partOf(partId);
    // The click toggles, so a part already worn is left alone. It comes after addItemAmount, since
    // a click on an unowned part would ask for another video.
    if (part && !isWorn(part)) this.onClickItem(partId);
  }
}

import type { Node, Sprite, Toggle } from '@/engine';
import { RolePartType } from '@/framework';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import {
  FOR_A_VIDEO,
  isOwned,
  PART_VIDEO,
  PART_VIDEO_REASON,
  partOf,
  partsOfType,
  putOn,
} from '@/player/outfit/parts';
import type { AdUserData } from '@/shell/ads/adRewards';
import { mgrAd } from '@/shell/ads/mgrAd';

/** The members of a dialog that shows `PartOfferGroup`. */
interface OfferView {
  nodeBtnAdGray: Node;
  toggleAd: Toggle;
  spritePartIcon: Sprite;
  spriteAdIcon: Sprite;
}

/** A new pen for a video, beside the dialog that ends an attempt. For now it is never shown. */
export class PartOffer {
  private _partId?: number;

  constructor(private readonly _view: OfferView) {}

  refreshGrayMode(): void {
    const { nodeBtnAdGray, spritePartIcon, spriteAdIcon } = this._view;
    const pen = partsOfType(RolePartType.pen).find(
      (part) => part.source === FOR_A_VIDEO && !isOwned(part),
    );
    this._partId = pen?.id;
    if (pen) spritePartIcon.path = pen.icon;
    spriteAdIcon.path = mgrAd.getAdIconSpr();
    nodeBtnAdGray.active = false;
  }

  /** While its box is ticked, the way on leads to the video. */
  watchOr(goOn: () => void): void {
    const { nodeBtnAdGray, toggleAd } = this._view;
    if (nodeBtnAdGray.active && toggleAd.isChecked) this.watch();
    else goOn();
  }

  watch(): void {
    mgrAd.triggerAdEvent(PART_VIDEO, { partId: this._partId }, true);
  }

  /** The shop may be open above the dialog, and have given the part for the same video. */
  onMsgAdEventSuccessd({ adEventId, userData }: { adEventId: string; userData: AdUserData }): void {
    const part = partOf(Number(userData?.partId));
    if (adEventId !== PART_VIDEO || !part) return;
    if (!isOwned(part)) mgrPlayer.addItemAmount(part.id, 1, PART_VIDEO_REASON);
    putOn(part);
    this._view.nodeBtnAdGray.active = false;
  }
}

import { PART_VIDEO } from '@/player/outfit/parts';
import { AD_NOT_READY, mgrAd } from '@/shell/ads/mgrAd';
import { mgrTip } from '@/shell/tips/mgrTip';

/** The part comes when the video has ended. Between two videos there may be a pause. */
export function watchForPart(partId: number): void {
  if (!mgrAd.triggerAdEvent(PART_VIDEO, { partId })) mgrTip.showMsgTip(AD_NOT_READY);
}

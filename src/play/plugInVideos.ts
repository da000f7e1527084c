import { myAD } from '@/portal/myAD';
import { FakeSdk } from '@/shell/bridge/FakeSdk';

const VIDEO_SLOT = '4';
const EVERY_VIDEO = { ad_video_ratios: Array(16).fill(100).join(';') };

/**
 * Offers the plain page's video for every tip and reward. The real SDK stays out of playthroughs: it takes over the
 * log, in which they look for faults.
 */
export function plugInVideos(): void {
  const sdk = new FakeSdk();
  sdk.onCommand = ({ cmd, data }) => {
    if (cmd === '/c/setVersion') {
      sdk.answer('/c/channelInfoResult', { copInfo: JSON.stringify(EVERY_VIDEO) });
    }
    if (cmd !== '/c/openAdv') return;
    const answer = (code: number) => () => sdk.answer('/c/openAdvResult', { ...data, code });
    const bVideo = String(Reflect.get(data!, 'advId')) === VIDEO_SLOT;
    if (!bVideo || !myAD.showVideo(answer(1), answer(0))) answer(0)();
  };
}

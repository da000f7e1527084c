import { getHost } from '@/engine';
import { velmora } from './velmora';

type Callback = () => void;

interface VideoGlue {
  showVideo(onFinished: Callback, onBroken: Callback): void;
}

/** Seconds between two videos: a nervous finger gets one. */
const SPACING = 3;

let lastCall = Number.NEGATIVE_INFINITY;

/** The kit's rewarded video, as the SDK calls it. */
export const myAD = {
  /**
   * Plays a video and calls exactly one of the two: `onFinished` when it was watched to its end, `onBroken` when it
   * was broken off or none was ready. A call too soon after the last one plays nothing, calls neither and
   * gives false.
   */
  showVideo(onFinished: Callback, onBroken: Callback): boolean {
    const now = getHost().clock.now();
    // Either way: a clock that was set back must not keep videos away.
    if (Math.abs(now - lastCall) < SPACING) return false;
    lastCall = now;
    const glue = (globalThis as { myAD?: VideoGlue }).myAD;
    if (glue) glue.showVideo(onFinished, onBroken);
    else if (!velmora().getVideoFlag()) onBroken();
    else {
      velmora().showVideo((result) => (result === 'videoPlayFinish' ? onFinished() : onBroken()));
    }
    return true;
  },
};

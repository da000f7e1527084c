import { Const } from '@/framework';
import { getRoot } from '@/shell/frame/sceneTree';
import { vCountdownVideo } from './vCountdownVideo';

/** Above everything that the game draws, scene changes included. */
const ORDER = Const.GLOBAL_ORDER_MASK + 1;

/** Plays the plain page's own rewarded video. */
export function playCountdown(done: (result: 'videoPlayFinish' | 'videoPlayBreak') => void): void {
  const fOnEnd = (bWatched: boolean) => done(bWatched ? 'videoPlayFinish' : 'videoPlayBreak');
  getRoot().addChild(new vCountdownVideo({ fOnEnd }), ORDER);
}

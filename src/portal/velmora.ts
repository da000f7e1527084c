import { playCountdown } from './video/playCountdown';

export type VideoResult = 'videoPlayFinish' | 'videoPlayBreak';

/** What the game uses of the publishing kit. */
export interface Velmora {
  /** Starts the kit's own services, once the player has agreed to them. */
  initSDK(phase: 'agreePrivacy'): void;
  /** Whether a video is ready. */
  getVideoFlag(): boolean;
  showVideo(done: (result: VideoResult) => void): void;
  showBanner(): void;
  /** Whether an interstitial may be shown now. */
  getInterstitialFlag(): boolean;
  showInterstitial(): void;
}

/** On a plain page a short countdown takes the place of the video, and nothing that of other advertisements. */
const plainPage: Velmora = {
  initSDK() {},
  getVideoFlag: () => true,
  showVideo: playCountdown,
  showBanner() {},
  getInterstitialFlag: () => false,
  showInterstitial() {},
};

/** The kit, where the page brings it along. */
export const velmora = (): Velmora => (globalThis as { velmora?: Velmora }).velmora ?? plainPage;

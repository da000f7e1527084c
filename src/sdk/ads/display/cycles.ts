import type { AdError } from '../adTypes';

/** Who waits for a load. Exactly one of the two is called. */
export interface LoadCycle<Loaded = void> {
  onLoad(loaded: Loaded): void;
  onLoadFail(err: AdError): void;
}

/** Who follows an ad on the screen. */
export interface ShowCycle {
  onShow(): void;
  onShowFail(err: AdError): void;
  /** A new ad has taken the place of the old one; with an error it has not. */
  onRefresh(err?: AdError): void;
  onClose(isUserClick?: boolean): void;
  onClick(): void;
}

export const displayError = (msg: string): AdError => ({ code: '0', msg });

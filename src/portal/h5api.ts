import { getHost } from '@/engine';

interface PortalUser {
  uId: string;
  userName: string;
}

interface RankEntry extends PortalUser {
  /** -1 for a player without a place. */
  rank: number;
  score: number;
}

/** The portal's API. `code` 10000 means success. */
export interface H5api {
  login(callback: (user: PortalUser) => void): void;
  isLogin(): boolean;
  share(): void;
  getRanking(
    callback: (answer: { code: number; data: { list: RankEntry[] } }) => void,
    from: number,
    to: number,
  ): void;
  getUserAvatar(uId: string): string | undefined;
  submitRanking(score: number, callback: (answer: { code: number }) => void): void;
}

const SUCCESS = 10000;
const SCORE_KEY = 'portal_best_score';
const GUEST: PortalUser = { uId: 'guest', userName: '我' };

const bestScore = () => Number(getHost().storage.get(SCORE_KEY) ?? Number.NaN);

/** On a plain page everybody is a guest who plays against himself. Nothing of it leaves the device. */
const plainPage: H5api = {
  login: (callback) => callback(GUEST),
  isLogin: () => false,
  share() {
    const { navigator, location } = globalThis;
    // A browser without a share sheet has its own ways; a player who closes the sheet has not failed.
    navigator?.share?.({ title: 'Zanbury', url: location.href }).catch(() => {});
  },
  getRanking(callback) {
    const score = bestScore();
    const list = Number.isNaN(score) ? [] : [{ ...GUEST, rank: 1, score }];
    callback({ code: SUCCESS, data: { list } });
  },
  getUserAvatar: () => undefined,
  submitRanking(score, callback) {
    const best = Math.max(score, bestScore() || 0);
    getHost().storage.set(SCORE_KEY, String(best));
    callback({ code: SUCCESS });
  },
};

/** The real one as soon as the portal's script has run. */
export const h5api = (): H5api => (globalThis as { h5api?: H5api }).h5api ?? plainPage;

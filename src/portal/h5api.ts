import { getHost } from '@/engine';

interface PortalUser {
  uId: string;
  userName: string;
}

export interface RankEntry extends PortalUser {
  /** -1 for a player without a place. */
  rank: number;
  score: number;
}

/** The portal's API. */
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

export const H5API_SUCCESS = 10000;

const SCORE_KEY = 'portal_best_score';
const GUEST: PortalUser = { uId: 'guest', userName: '我' };

const bestScore = () => Number(getHost().storage.get(SCORE_KEY) ?? Number.NaN);

let bGuestIsIn = false;

/** On a plain page everybody is a guest who plays against himself. Nothing of it leaves the device. */
const plainPage: H5api = {
  login(callback) {
    bGuestIsIn = true;
    callback(GUEST);
  },
  isLogin: () => bGuestIsIn,
  share() {
    const { navigator, location } = globalThis;
    // A browser without a share sheet has its own ways; a player who closes the sheet has not failed.
    navigator?.share?.({ title: 'Zanbury', url: location.href }).catch(() => {});
  },
  getRanking(callback) {
    const score = bestScore();
    const list = Number.isNaN(score) ? [] : [{ ...GUEST, rank: 1, score }];
    callback({ code: H5API_SUCCESS, data: { list } });
  },
  getUserAvatar: () => undefined,
  submitRanking(score, callback) {
    const best = Math.max(score, bestScore() || 0);
    getHost().storage.set(SCORE_KEY, String(best));
    callback({ code: H5API_SUCCESS });
  },
};

let standIn: H5api | null = plainPage;

/** Where the portal's script is on its way, no guest steps in: a score would go to the wrong board. */
export function expectPortal(bExpected: boolean): void {
  standIn = bExpected ? null : plainPage;
}

/** The real one as soon as the portal's script has run; null while it is waited for. */
export const h5api = (): H5api | null => (globalThis as { h5api?: H5api }).h5api ?? standIn;

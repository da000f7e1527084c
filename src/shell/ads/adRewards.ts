import { Tools } from '@/framework';
import { above, type GotItem } from '../above';

/** What travels with an ad and comes back with its result. */
export interface AdUserData {
  adEventId: string;
  serialNumber: number;
  /** Ad event to report in place of this one. */
  statisAdId?: string;
  rewards?: RewardEntry[];
  rewardBoxId?: number | null;
  [param: string]: unknown;
}

/** An item and how much of it; without a tip when the player needs none. */
type RewardEntry = [
  itemId: number,
  min?: number,
  max?: number,
  bNoTip?: boolean,
  notBlue?: boolean,
];

const REASON = '广告发奖';

/** Gives the player what an ad promised, and shows it. */
export function grantRewards({ rewards, rewardBoxId }: Partial<AdUserData>): void {
  const gotItems: GotItem[] = [];
  for (const [itemId, min, max, bNoTip, notBlue] of rewards ?? []) {
    const amount = amountBetween(min, max);
    above.player.addItemAmount(itemId, amount, REASON);
    if (!bNoTip) gotItems.push({ ...gotItem(itemId, amount), notBlue });
  }
  for (const [itemId, amount] of rewardBoxId ? above.player.openItemBox(rewardBoxId) : []) {
    above.player.addItemAmount(itemId, amount, REASON);
    gotItems.push(gotItem(itemId, amount));
  }
  if (gotItems.length) above.tip.addGotItemTipGroup(gotItems);
}

/** An ad's reward offers no further ad. */
const gotItem = (itemId: number, amount: number): GotItem => ({
  itemId,
  amount,
  amountSteps: [[amount, 0]],
  customerContext: { bBanAdReward: true },
});

function amountBetween(min = 0, max = 0): number {
  if (!min || !max) return Math.floor(min || max);
  return Math.floor(min + Tools.random() * (max - min));
}

import type { TableRows } from '@/shell/tables/tableRows';

type RecoverRow = TableRows['item_recover_db'];

interface Recovering {
  amount: number;
  /** When the present step began, in epoch seconds; 0 while nothing recovers. */
  since: number;
}

/** Another item may say how much of this one there can be. */
export const maxAmountOf = (row: RecoverRow, getItemAmount: (itemId: number) => number) =>
  row.maxAmountRefItemId ? getItemAmount(row.maxAmountRefItemId) : row.maxAmount;

/** Gives what has come back by `now`, also while the game was closed. More than `max` is left alone. */
export function recover(
  { amount, since }: Recovering,
  { recoverTime, recoverAmount }: RecoverRow,
  max: number,
  now: number,
): Recovering {
  if (amount >= max) return { amount, since: 0 };
  if (!since || since > now) return { amount, since: now };
  const steps = Math.floor((now - since) / recoverTime);
  const recovered = Math.min(max, amount + steps * recoverAmount);
  return { amount: recovered, since: recovered < max ? since + steps * recoverTime : 0 };
}

/** What a counter holds after the fill-up of a new day. */
export const dailyAmount = (amount: number, { recoverAmount, maxAmount }: RecoverRow) =>
  Math.max(amount, Math.min(maxAmount, amount + recoverAmount));

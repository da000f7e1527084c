import { readJson } from '@/framework';
import type { RedeemedItem } from './sdkMessages';

/** Reads what a gift code was worth: a list, or its text, of pairs or of records. What can't be read is left out. */
export function redeemedItems(data: unknown): RedeemedItem[] {
  if (typeof data === 'string') return redeemedItems(readJson(data));
  if (!Array.isArray(data)) return [];
  return data.map(itemOf).filter(({ itemId, amount }) => itemId > 0 && amount > 0);
}

function itemOf(entry: unknown): RedeemedItem {
  const [itemId, amount] = Array.isArray(entry)
    ? entry
    : [Reflect.get(Object(entry), 'itemId'), Reflect.get(Object(entry), 'amount')];
  return { itemId: Math.floor(Number(itemId)), amount: Math.floor(Number(amount)) };
}

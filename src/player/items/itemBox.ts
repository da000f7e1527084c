import { Tools } from '@/framework';

interface BoxEntry {
  itemId: number;
  /** Chance in ten thousand, or a weight. */
  ratio: number;
  minAmount: number;
  maxAmount: number;
}

export interface ItemBox {
  /** Chance in ten thousand that there is anything at all in it. */
  triggerRatio: number;
  /** 1 each entry by its own chance, 2 one entry by its weight, 3 every entry. */
  ratioType: number;
  items: BoxEntry[];
}

const SURE = 10000;

const happens = (ratio: number) => ratio >= SURE || Tools.random(SURE) <= ratio;

export function rollBox({ triggerRatio, ratioType, items }: ItemBox): [number, number][] {
  if (!happens(triggerRatio)) return [];
  return chooseEntries(ratioType, items).map(({ itemId, minAmount, maxAmount }) => [
    itemId,
    Tools.random(minAmount, maxAmount),
  ]);
}

function chooseEntries(ratioType: number, items: BoxEntry[]): BoxEntry[] {
  if (ratioType === 1) return items.filter(({ ratio }) => happens(ratio));
  if (ratioType === 2)
    return [Tools.calcWheelTarget(items, 'ratio')].filter((entry) => entry !== null);
  return ratioType === 3 ? items : [];
}

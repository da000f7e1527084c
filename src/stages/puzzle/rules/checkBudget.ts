import { startOver } from '@/level/kit/speech';
import { ITEM } from '../items';
import type { Table } from '../table/Table';

/** In single notes; a wad buys nothing but the bag. */
const PRICE = { bag: 2, box: 1 };
/** Beside the gift, the suitcase holds one empty box. */
const SPARE_BOXES = 1;

/** The one who waits for a gift says so when money is spent so that no shopping mends it. True when she does. */
export function checkBudget(table: Table): boolean {
  const [flower] = [...table.all(ITEM.sulkingFlower), ...table.all(ITEM.happyFlower)];
  const line = flower && complaint(table);
  if (line) table.speak(flower, startOver(line));
  return !!line;
}

function complaint(table: Table): string | null {
  const count = (itemId: number) => table.all(itemId).length;
  const isWrapped = count(ITEM.gift) + count(ITEM.happyFlower) > 0;
  if (count(ITEM.giftBox) > SPARE_BOXES + (isWrapped ? 0 : 1)) return '盒子多得装不下了，重来吧';
  if (isWrapped) return null;
  const bag = count(ITEM.bag) + count(ITEM.wad) > 0 ? 0 : PRICE.bag;
  const box = count(ITEM.giftBox) > 0 ? 0 : PRICE.box;
  return count(ITEM.note) < bag + box ? '礼物买不成了，重来吧' : null;
}

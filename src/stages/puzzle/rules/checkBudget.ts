import { startOver } from '@/level/kit/speech';
import { ITEM } from '../items';
import type { Table } from '../table/Table';

/** In single notes; a wad buys nothing but the bag. */
const PRICE = { bag: 2, box: 1 };

/** The one who waits for a gift says so when the money that is left can't buy it any more. True when she does. */
export function checkBudget(table: Table): boolean {
  const has = (itemId: number) => table.all(itemId).length > 0;
  const [flower] = table.all(ITEM.sulkingFlower);
  if (!flower || has(ITEM.gift)) return false;
  const needed =
    (has(ITEM.bag) || has(ITEM.wad) ? 0 : PRICE.bag) + (has(ITEM.giftBox) ? 0 : PRICE.box);
  if (table.all(ITEM.note).length >= needed) return false;
  table.speak(flower, startOver('礼物买不成了，重来吧'));
  return true;
}

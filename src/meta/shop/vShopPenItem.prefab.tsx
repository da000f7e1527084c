/*
 * A PartCell in the larger measures of the pen shop.
 */
import { PartCell } from './PartCell';

export const vShopPenItem = <PartCell name="vShopPenItem" width={135} height={175} icon={110} />;

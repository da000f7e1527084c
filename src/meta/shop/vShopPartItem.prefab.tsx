/*
 * A PartCell in the measures of the dress-up shop's grid.
 */
import { PartCell } from './PartCell';

export const vShopPartItem = <PartCell name="vShopPartItem" width={120} height={150} icon={88} />;

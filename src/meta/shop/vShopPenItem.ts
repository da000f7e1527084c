/*
 * PartItem with the larger cell's layout and nothing else changed.
 */
import { PartItem } from './PartItem';

export class vShopPenItem extends PartItem {
  override _getResourceName(): string {
    return 'node/vShopPenItem';
  }
}

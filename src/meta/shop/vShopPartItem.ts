/*
 * PartItem with the small cell's layout; the behaviour is all inherited.
 */
import { PartItem } from './PartItem';

export class vShopPartItem extends PartItem {
  override _getResourceName(): string {
    return 'node/vShopPartItem';
  }
}

import { ViewBase } from '@/framework';

/** Rises from where energy was spent. Who makes it moves it; it goes when it has faded. */
export class vEnergyCost extends ViewBase {
  override _getResourceName(): string {
    return 'node/vEnergyCost';
  }
}

import { ComponentBase } from '@/framework';
import { mgrSdk } from '@/shell/bridge/mgrSdk';

/** A cat that comes along only where the remote settings let it. */
export class GameCat extends ComponentBase {
  override onLoad(): void {
    super.onLoad();
    this.node.active = mgrSdk.getCopNumberValueByKey('b_show_cat') === 1;
  }
}

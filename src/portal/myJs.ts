import { Component } from '@/engine';
import { velmora } from './velmora';

/** On a dialog's prefab: whenever the dialog shows, the publishing kit may show its own advertisements. */
export class myJs extends Component {
  override onEnable(): void {
    const kit = velmora();
    kit.showBanner();
    if (kit.getInterstitialFlag()) kit.showInterstitial();
  }
}

/** For prefabs, whose elements begin with a capital. */
export { myJs as KitAds };

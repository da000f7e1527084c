import { sdk } from '../../core/run';
import type { NationAd, QVAdvNativeData } from '../../panels/IMCPanel';
import type { ShowData } from '../adTypes';
import { displayError } from './cycles';
import { NativeAd, QVAdvNativeAdType } from './NativeAd';
import { getBannerStyle, getEmbeddStyle } from './nativeStyles';

const panels = () => sdk().moduleCheckerManager;

/** The SDK draws the ad in one of its panels, and draws it anew when it is renewed. */
export class QVAdvSDKNativeAd extends NativeAd {
  override refreshData(data: QVAdvNativeData): void {
    if (!this.showData) return;
    this.nativeData = data;
    this._draw(this.showData, data, true);
  }

  /** A dialog has served its purpose with the click. */
  override click(): void {
    super.click();
    if (this.type === QVAdvNativeAdType.inter) this.close();
  }

  protected _draw(showData: ShowData, nationData: QVAdvNativeData, bRefresh = false): void {
    this._erase();
    const ad: NationAd = {
      nationData,
      onShow: () => this._onSeen(bRefresh),
      onError: (text) => !bRefresh && this._onShowFail(displayError(text)),
      onClick: () => this._onClick(),
      // What is not closed by hand was closed from here.
      onClose: (bManual) => bManual && this._onClose(true),
    };
    if (this.type === QVAdvNativeAdType.inter) panels().showNationInter(ad);
    else if (this.type === QVAdvNativeAdType.embedded)
      panels().showNationEmbedded(ad, getEmbeddStyle(showData));
    else {
      const style = getBannerStyle(showData);
      if (style) panels().showNationBanner(ad, style);
      else ad.onError('sdk自动刷新不包含此tag');
    }
  }

  protected override _erase(): void {
    if (this.type === QVAdvNativeAdType.inter) panels().closeNationInter();
    else if (this.type === QVAdvNativeAdType.embedded) panels().closeNationEmbedded();
    else panels().closeNationBanner();
  }
}

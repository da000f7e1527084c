/*
 * Gives out handles for ads that arrive as data. Handles of one ad unit share an item, and the
 * show type decides whether game or SDK draws.
 */
import type { NativeAd, QVAdvNativeAdType } from './NativeAd';
import { getBannerStyle, getEmbeddStyle } from './nativeStyles';
import { QVAdvGameNativeAd } from './QVAdvGameNativeAd';
import { QVAdvSDKNativeAd } from './QVAdvSDKNativeAd';
import { NATIVE, type NativeWidget, nativeUnits, QVNativeItem } from './QVNativeItem';

/** Who draws. */
export const QVAdvNativeAdShowType = { game: 0, sdk: 1 } as const;

interface Wish {
  arg: string;
  type: QVAdvNativeAdType;
  showType: 0 | 1;
}

/** For channels that deliver only the texts and pictures of an ad. */
export class QVAdvNativeManager {
  static readonly getInstance = () => QVAdvNativeManager;
  static readonly getBannerStyle = getBannerStyle;
  static readonly getEmbeddStyle = getEmbeddStyle;

  static get isAutoRefresh(): boolean {
    return NATIVE.isAutoRefresh();
  }

  static createNativeAd(Widget: new () => NativeWidget, { arg, type, showType }: Wish): NativeAd {
    // A widget is built only when the unit has no item; a later call with another class still gets
    // the first, until `destroy` forgets it.
    const item = nativeUnits().getOrCreate(arg, () => new QVNativeItem(arg, new Widget()));
    const Handle = showType === QVAdvNativeAdShowType.game ? QVAdvGameNativeAd : QVAdvSDKNativeAd;
    return new Handle(item, type);
  }

  /**
   * A unit that has no item counts as not showing.
   */
  static isShowing(arg: string): boolean {
    return nativeUnits().get(arg)?.isShowing ?? false;
  }
}

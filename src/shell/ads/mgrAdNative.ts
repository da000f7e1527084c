import { getHost, type Node } from '@/engine';
import { Const, LifeCycleMonitor, Manager, Timer, Tools } from '@/framework';
import { mgrDirector } from '../director/mgrDirector';
import { mgrCfg } from '../tables/mgrCfg';
import { mgrAd } from './mgrAd';
import { mgrNativeAdSdk, type NativeAdData, type NativeAdUserData } from './mgrNativeAdSdk';

declare module '@/framework' {
  interface Messages {
    /** A slot has a new ad, or its picture has arrived. */
    MSG_NATIVE_DATA_REFRESH: { advId: string | number };
  }
}

interface Binding {
  fun: (() => void) | null;
  node: Node | null;
  userData: NativeAdUserData | null;
}

/** `nativeType` of the ads that open a dialog of their own. */
const NATIVE_TYPE_INSERT = 2;

/** Brings native ads into the views that show them, and says when such a view was tapped or has gone. */
export class mgrAdNative extends Manager {
  static readonly nativeBannerRefreshFun = new Map<string, Binding>();
  /** Ad events whose view the player has closed. */
  static readonly manualCloseAdEventIdCache = new Set<string>();

  static override onLoad(): void {
    super.onLoad();
    this.registerListeners({ MSG_NATIVE_AD_SDK_NATIVE_DATA_REFRESH: this.onMsgNativeDataRefresh });
  }

  /** Ties a view to an ad event and asks for the ad. `refresh` is called whenever there is something new. */
  static registerNativeBannerRefreshFun(adEventId: string, refresh: () => void, node: Node): void {
    const event = mgrCfg.get_from_ad_event_db(adEventId);
    if (!node.isValid || !event) return;
    const userData = mgrAdNative.nativeBannerRefreshFun.get(adEventId)?.userData ?? null;
    mgrAdNative.nativeBannerRefreshFun.set(adEventId, { fun: refresh, node, userData });
    Tools.registerTouchHandler(node, (touch) => {
      if (touch.isClick()) mgrAdNative.clickNative(adEventId);
    });
    const monitor = node.addComponent(LifeCycleMonitor);
    monitor.setOnDestroyCallback(() => mgrAdNative._onViewGone(adEventId));
    mgrAd.triggerAdEvent(adEventId);
    this.sendMsg('MSG_NATIVE_AD_SDK_NATIVE_DATA_REFRESH', {
      advId: event.advId,
      userData: { adEventId },
    });
  }

  private static _onViewGone(adEventId: string): void {
    Timer.callLater(0.3, () => {
      const bManual = mgrAdNative.manualCloseAdEventIdCache.delete(adEventId);
      mgrAdNative.onNativeAdViewClenup(adEventId, true, bManual);
    });
  }

  static onMsgNativeDataRefresh({
    advId,
    userData,
  }: {
    advId: string | number;
    userData: NativeAdUserData;
  }): void {
    const adEventId = userData.adEventId ?? '';
    getHost().log('log', 'onMsgNativeDataRefresh', adEventId);
    const binding = mgrAdNative.nativeBannerRefreshFun.get(adEventId) ?? { fun: null, node: null };
    mgrAdNative.nativeBannerRefreshFun.set(adEventId, { ...binding, userData });
    const data = mgrAdNative.getNativeDataByAdEventId(adEventId);
    mgrAdNative.__tryRefreshLogic(advId);
    if (!data?.url) return;
    getHost().log('log', 'try down load image: ', data.url);
    mgrDirector.loadRes(data.url, 'image', (error) => {
      if (error) getHost().log('warn', 'mgrAdNative load image', error);
      const event = mgrCfg.get_from_ad_event_db(adEventId);
      if (event?.nativeType === NATIVE_TYPE_INSERT) openNativeDialog(adEventId, userData);
      mgrAdNative.__tryRefreshLogic(advId);
    });
  }

  static __tryRefreshLogic(advId: string | number): void {
    this.sendMsg('MSG_NATIVE_DATA_REFRESH', { advId });
    for (const adEventId of mgrAdNative.nativeBannerRefreshFun.keys()) {
      const event = mgrCfg.get_from_ad_event_db(adEventId);
      if (event && event.advId === String(advId)) mgrAdNative.refreshNativeBanner(adEventId);
    }
  }

  static getNativeDataByAdEventId(adEventId: string): NativeAdData | null {
    const event = mgrCfg.get_from_ad_event_db(adEventId);
    return event ? mgrNativeAdSdk.getNativeData(event.advId) : null;
  }

  static refreshNativeBanner(adEventId: string): void {
    const binding = mgrAdNative.nativeBannerRefreshFun.get(adEventId);
    if (binding?.node?.isValid) binding.fun?.();
  }

  /** The player has tapped the ad; the SDK opens what it leads to. */
  static clickNative(adEventId: string): void {
    const event = mgrCfg.get_from_ad_event_db(adEventId);
    const userData = mgrAdNative.nativeBannerRefreshFun.get(adEventId)?.userData;
    if (!event || !userData || !mgrAdNative.getNativeDataByAdEventId(adEventId)) return;
    getHost().log('log', 'on touch native !!!');
    mgrNativeAdSdk.onClickNativeAd(event.advId, userData, event.adTag);
  }

  /**
   * The view of an ad event has gone, unless another one has taken its place.
   * @param bClose the SDK is told, if the view had asked for the ad by itself
   * @param bManual the player has closed it, and won't be shown the same ad again
   */
  static onNativeAdViewClenup(adEventId: string, bClose: boolean, bManual = false): void {
    const binding = mgrAdNative.nativeBannerRefreshFun.get(adEventId);
    if (!binding || binding.node?.isValid) return;
    mgrAdNative.nativeBannerRefreshFun.delete(adEventId);
    getHost().log('log', 'onNativeAdViewClenup', adEventId, bManual);
    const data = mgrAdNative.getNativeDataByAdEventId(adEventId);
    if (bManual && data) mgrNativeAdSdk.cacheNativeDatas.delete(String(data.advId));
    if (bClose && binding.node) mgrAd.closeAdv(adEventId);
  }
}

function openNativeDialog(adEventId: string, userData: NativeAdUserData): void {
  const globalDialogzIndex = Const.GLOBAL_ORDER_NATIVE_AD;
  mgrDirector.openDialog('vNativeDialog', { adEventId, userData, globalDialogzIndex } as object);
}

import { Manager } from '@/framework';
import { mgrSdk } from '../bridge/mgrSdk';
import type { NativeAdvResult } from '../bridge/sdkMessages';
import { readUserData } from '../bridge/userData';
import { mgrCfg } from '../tables/mgrCfg';

/** Content of an ad that the game draws itself. */
export interface NativeAdData {
  /** The picture. */
  url?: string;
  title?: string;
  desc?: string;
  /** What the button says. */
  targetTitle?: string;
  source?: string;
  /** Counts up with every ad that arrives. */
  serialNumber: number;
  /** Slot of the SDK that it came from. */
  advId: SlotId;
}

type SlotId = string | number;

/** Travels with the ad and goes back with a click on it. */
export interface NativeAdUserData {
  adEventId?: string;
  [param: string]: unknown;
}

declare module '@/framework' {
  interface Messages {
    MSG_NATIVE_AD_SDK_NATIVE_DATA_REFRESH: { advId: SlotId; userData: NativeAdUserData };
    MSG_NATIVE_AD_SDK_CLICK_SUCCESS: { advId?: SlotId };
  }
}

/** Keeps the last native ad of each of the SDK's slots. */
export class mgrNativeAdSdk extends Manager {
  static readonly cacheNativeDatas = new Map<string, NativeAdData>();
  static NATIVE_DATA_SERIAL_NUMBER = 0;

  static override onLoad(): void {
    super.onLoad();
    this.registerListeners({
      MSG_SDK_OPEN_NATIVE_ADV_RESULT: this.onMsgOpenNativeAdvResult,
      MSG_SDK_CLICK_NATIVE_ADV_RESULT: this.onMsgClickNativeAdvResult,
      MSG_SDK_CLOSE_NATIVE_ADV_RESULT: this.onMsgCloseNativeAdvResult,
    });
  }

  static onMsgOpenNativeAdvResult(answer: NativeAdvResult): void {
    const { code, advId, nativeData, userData } = answer;
    if (code === 1) this._onReceiveNativeData(advId, nativeData, readUserData(userData));
  }

  static onMsgClickNativeAdvResult({ code, advId }: NativeAdvResult): void {
    if (code === 1) this.sendMsg('MSG_NATIVE_AD_SDK_CLICK_SUCCESS', { advId });
  }

  static onMsgCloseNativeAdvResult({ code, advId }: NativeAdvResult): void {
    if (code === 1) mgrNativeAdSdk.cacheNativeDatas.delete(String(advId));
  }

  static _onReceiveNativeData(
    advId: SlotId | undefined,
    data: object | undefined,
    userData: NativeAdUserData,
  ): void {
    if (!advId || !data) return;
    const serialNumber = ++mgrNativeAdSdk.NATIVE_DATA_SERIAL_NUMBER;
    mgrNativeAdSdk.cacheNativeDatas.set(String(advId), { ...data, serialNumber, advId });
    this.sendMsg('MSG_NATIVE_AD_SDK_NATIVE_DATA_REFRESH', { advId, userData });
  }

  static getNativeData(advId: SlotId): NativeAdData | null {
    return mgrNativeAdSdk.cacheNativeDatas.get(String(advId)) ?? null;
  }

  static onClickNativeAd(advId: SlotId, userData: NativeAdUserData, adTag: string): void {
    const event = userData.adEventId ? mgrCfg.get_from_ad_event_db(userData.adEventId) : null;
    mgrSdk.clickNativeAdv(advId, JSON.stringify(userData), adTag, event?.nativeType ?? 0);
  }
}

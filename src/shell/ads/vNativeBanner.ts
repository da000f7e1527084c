import { Label, Sprite } from '@/engine';
import { bind, type EventTouchEx, ScleableButton, ViewBase } from '@/framework';
import { mgrDirector } from '../director/mgrDirector';
import { mgrCfg } from '../tables/mgrCfg';
import { mgrCop } from '../tables/mgrCop';
import { mgrAd } from './mgrAd';
import { mgrAdNative } from './mgrAdNative';
import { mgrBannerInt } from './mgrBannerInt';
import { showAdIcon } from './showAdIcon';

interface BannerContext {
  adEventId?: string;
}

/** Where the bar waits while there is nothing to show. */
const OUT_OF_SIGHT = -2000;

/** The bar at the bottom of the screen that holds a banner, and draws it where the ad comes as data. */
export class vNativeBanner extends ViewBase<BannerContext> {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  buttonGo = bind(ScleableButton, this.onTouchButtonGo);
  labelTitle = bind(Label);
  labelDesc = bind(Label);
  labelTargetTitle = bind(Label);
  labelAdSource = bind(Label);
  nodeBar = bind();
  spriteIcon = bind(Sprite);

  nativeAdEventId: string | null = null;
  targetViewName = '';
  private _iconBox = { width: 0, height: 0 };

  override _getResourceName(): string {
    return 'node/vNativeBanner';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { width, height } = this.spriteIcon.node;
    this._iconBox = { width, height };
    this.nodeBar.width = mgrDirector.width;
    this.registerListeners({ MSG_EXTRA_NATIVE_BANNER_CLICK: this.onMsgExtraNativeBannerClick });
    const { adEventId } = this.context;
    if (adEventId) this._serve(adEventId);
    this.nodeResource.active = false;
    this.refreshBanner();
  }

  /** A bar that was made for one ad event stands where its maker has put it, and looks after the ad itself. */
  private _serve(adEventId: string): void {
    this.nativeAdEventId = adEventId;
    mgrAdNative.registerNativeBannerRefreshFun(adEventId, () => this.refreshBanner(), this.nodeBar);
  }

  /** Starts the ad event for the given view; without an event the bar moves out of sight. */
  show(adEventId: string | null, targetViewName: string): void {
    this.targetViewName = targetViewName;
    this.nativeAdEventId = adEventId || null;
    if (this.nativeAdEventId) mgrAd.triggerAdEvent(this.nativeAdEventId, null, true);
    const bottom = -mgrDirector.height / 2 - mgrDirector.getBottomSurplusHeight();
    this.y = this.nativeAdEventId ? bottom + this.getNativeExtraBtnOffsetY() : OUT_OF_SIGHT;
    this.refreshBanner();
  }

  /** Some views have a button of their own for the ad, which needs room. */
  getNativeExtraBtnOffsetY(): number {
    const row = mgrCfg.get_from_ad_banner_int_ui_db(this.targetViewName);
    if (!row?.nativeExtraBtnCop) return 0;
    return mgrCop.getNumberValue(row.nativeExtraBtnCop) === 1 ? row.nativeExtraBtnOffsetY : 0;
  }

  isShowingAd(): boolean {
    return this.isResourceLoaded() && this.nodeResource.active;
  }

  /** Shows itself as soon as there is an ad to draw. */
  refreshBanner(): void {
    const adEventId = this.nativeAdEventId;
    const data = adEventId ? mgrAdNative.getNativeDataByAdEventId(adEventId) : null;
    if (!data || !this.isResourceLoaded()) return;
    this.labelTitle.text = data.title ?? '';
    this.labelDesc.text = data.desc ?? '';
    this.labelTargetTitle.text = data.targetTitle || '查看详情';
    this.labelAdSource.text = data.source ?? '';
    if (data.url) showAdIcon(this.spriteIcon, data.url, this._iconBox);
    if (this.nodeResource.active) return;
    this.nodeResource.active = true;
    this.sendMsg('MSG_NATIVE_BAR_SHOW', { adEventId, show: true });
  }

  onTouchButtonClose(event: EventTouchEx): void {
    if (!event.isClick()) return;
    this.sendMsg('MSG_NATIVE_BAR_SHOW', { adEventId: this.nativeAdEventId, show: false });
    this.sendMsg('MSG_USER_CLOSE_NATIVE_BANNER', { viewName: this.targetViewName });
    if (this.context.adEventId) mgrAdNative.manualCloseAdEventIdCache.add(this.context.adEventId);
    mgrBannerInt.closeBannerOnce(true);
    this.destroy();
  }

  onTouchButtonGo(event: EventTouchEx): void {
    if (!event.isClick()) return;
    this.onMsgExtraNativeBannerClick();
    this.sendMsg('MSG_NATIVE_BAR_SHOW', { show: false });
  }

  onMsgExtraNativeBannerClick(): void {
    if (this.nativeAdEventId) mgrAdNative.clickNative(this.nativeAdEventId);
  }
}

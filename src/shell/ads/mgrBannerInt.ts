/*
 * Keeps a stack of the open views that have a say about the banner, and shows the banner that the
 * topmost one wants. A view that opens is looked up in the table, joins the stack, may start an
 * interstitial, and then has the banner adapted; closing a dialog uncovers the entry below, and a
 * scene change empties the stack. There is one banner at a time, whose node and ad event are set
 * and cleared together. Chance is rolled at each lookup, so an entry keeps the ad event it got
 * when its view opened.
 */
import type { Node } from '@/engine';
import { Const, Manager, Tools, type ViewBase, type ViewContext } from '@/framework';
import { createView } from '../frame/createView';
import { getUIRoot } from '../frame/sceneTree';
import { mgrRecord } from '../record/mgrRecord';
import { mgrCfg } from '../tables/mgrCfg';
import { mgrCop } from '../tables/mgrCop';
import { mgrAd } from './mgrAd';
import { mgrAdNative } from './mgrAdNative';

declare module '@/framework' {
  interface Messages {
    MSG_USER_CLOSE_NATIVE_BANNER: { viewName: string };
    /** The native banner has come (true) or gone. */
    MSG_NATIVE_BAR_SHOW: { adEventId?: string | null; show: boolean };
    /** A dialog's own button for the ad in the banner was tapped. */
    MSG_EXTRA_NATIVE_BANNER_CLICK: undefined;
  }
}

/** A view that has just opened. */
interface OpenedView {
  viewName?: string;
  customUuid?: number;
  zIndex?: number;
  sceneFlag?: number;
  /** No interstitial with this one. */
  bDisableInt?: boolean;
}

/** An open view that decides about the banner while it is on top. */
interface StackEntry {
  /** 1 for a scene, which lies below all dialogs. */
  sceneFlag: number;
  viewName: string;
  /**
   * Null means that no banner is shown while this view is on top, even if a view below has one.
   */
  bannerEventId: string | null;
  customUuid: number;
  zIndex: number;
}

interface AdInfo {
  /**
   * NOTHING keeps a view off the stack and leaves the banner as it is; CLOSE puts it there without
   * a banner, OPEN with one.
   */
  bannerStatus: number;
  bannerEventId: string | null;
  intEventId: string | null;
  sceneFlag: number;
}

interface NativeBanner extends ViewBase {
  show(adEventId: string | null, targetViewName: string): void;
  refreshBanner(): void;
  isShowingAd(): boolean;
}

const { VIEW_BANNER_STATUS_NOTHING, VIEW_BANNER_STATUS_OPEN, VIEW_BANNER_STATUS_CLOSE } = Const;

/** Shows a banner under, and an interstitial before, the views that have one. */
export class mgrBannerInt extends Manager {
  static bannerViewNameStack: StackEntry[] = [];
  static currShowingBannerEventId: string | null = null;
  static bannerDialog: Node | null = null;
  static lastOpenBannerTime = 0;
  static userClosedNativeBannerTimeViewNameDict: Record<string, number> = {};
  static readonly customBannerDisableViewNames = new Set<string>();

  static override onLoad(): void {
    super.onLoad();
    mgrBannerInt.bannerViewNameStack = [];
    mgrBannerInt.currShowingBannerEventId = null;
    mgrBannerInt.bannerDialog = null;
    mgrBannerInt.lastOpenBannerTime = 0;
    this.registerListeners({
      MSG_DIALOG_ONLOAD: this.onViewOpen,
      MSG_DIALOG_CLOSE: this.onMsgDialogClose,
      MSG_WARP_SCENE_START: this.onMsgWarpSceneStart,
      MSG_WARP_SCENE_COMPLETED: this.onMsgWarpSceneCompleted,
      MSG_USER_CLOSE_NATIVE_BANNER: this.onMsgUserCloseNativeBanner,
      MSG_NATIVE_DATA_REFRESH: () => mgrBannerInt._banner?.refreshBanner(),
    });
  }

  /** It has its place in the record, but nothing about banners outlives the program. */
  static override saveRecord(): void {
    mgrRecord.setData('banner_record', {});
  }

  // --- views come and go

  static onViewOpen(view: OpenedView): void {
    if (!view.viewName) return;
    const viewName = view.viewName.split('.').at(-1)!;
    // Looked up once and used for both the stack and the interstitial, since a second lookup rolls
    // the chance again and may differ.
    const info = mgrBannerInt.getAdInfoByViewName(viewName);
    const bJoins = info.bannerStatus !== VIEW_BANNER_STATUS_NOTHING;
    if (bJoins) mgrBannerInt._push(viewName, view, info);
    if (info.intEventId && !view.bDisableInt) {
      // Forced, because the lookup has made the check already. Checking again would roll twice: a
      // ratio of 50 would let the ad run about 25 times in 100.
      mgrAd.triggerAdEvent(info.intEventId, null, true);
      if (mgrCop.getNumberValue('b_int_banner_mute') === 1) {
        // The view is on the stack by now, so its banner can still come when `adaptBanner` runs
        // later.
        mgrBannerInt.closeBannerOnce();
        return;
      }
    }
    if (bJoins) mgrBannerInt.adaptBanner();
  }

  private static _push(viewName: string, view: OpenedView, info: AdInfo): void {
    const entry: StackEntry = {
      viewName,
      sceneFlag: view.sceneFlag ?? info.sceneFlag,
      customUuid: view.customUuid ?? 0,
      zIndex: view.zIndex ?? 0,
      bannerEventId: info.bannerEventId,
    };
    // A dialog that hides itself at first says so once more when it shows.
    const others = mgrBannerInt.bannerViewNameStack.filter(
      ({ customUuid }) => !customUuid || customUuid !== entry.customUuid,
    );
    const stack = [...others, entry];
    // Sorted from bottom to top, scenes first. A scene, a dialog with z-index 1000 and uuid 2, and
    // one with 1000 and uuid 3 end in that order, so the last is on top.
    const order = ['-sceneFlag', 'zIndex', 'customUuid'];
    mgrBannerInt.bannerViewNameStack = Tools.sortArrayByField(stack, order);
  }

  static onMsgDialogClose(view: { viewName: string; customUuid: number }): void {
    const stack = mgrBannerInt.bannerViewNameStack;
    const index = stack.findIndex((entry) => entry.customUuid === view.customUuid);
    // A view that never joined the stack closes without touching the banner.
    if (index < 0) return;
    stack.splice(index, 1);
    mgrBannerInt.adaptBanner();
  }

  static onMsgWarpSceneStart(): void {
    mgrBannerInt.bannerViewNameStack = [];
    mgrBannerInt.closeBanner();
  }

  static onMsgWarpSceneCompleted({ viewName }: ViewContext): void {
    // A scene has no uuid and so gets 0, which `_push` never treats as a repeat.
    mgrBannerInt.onViewOpen({ viewName, sceneFlag: 1 });
  }

  // --- what a view wants

  static getAdInfoByViewName(viewName: string): AdInfo {
    const none = { bannerEventId: null, intEventId: null, sceneFlag: 0 };
    if (!viewName) return { bannerStatus: VIEW_BANNER_STATUS_NOTHING, ...none };
    const row = mgrCfg.get_from_ad_banner_int_ui_db(viewName);
    // A view without a row, or switched off by name, still joins the stack, and hides the banner
    // of the view below. It gets no interstitial either.
    if (!row || mgrBannerInt.isCustomDisableBannerViewName(viewName)) {
      return { bannerStatus: VIEW_BANNER_STATUS_CLOSE, ...none };
    }
    const intEventId = mgrAd.preCheckCanTriggerAdEvent(row.intEventId) ? row.intEventId : null;
    const { sceneFlag = 0, bannerMuteEventId } = row;
    if (row.bBannerDoNothing) {
      return { ...none, bannerStatus: VIEW_BANNER_STATUS_NOTHING, intEventId, sceneFlag };
    }
    // The muting ad is checked without its pause, so it holds the banner back even while it is
    // cooling down itself. A banner closed by the player counts as not wanted for this view.
    const bOpen =
      mgrAd.preCheckCanTriggerAdEvent(row.bannerEventId) &&
      !(bannerMuteEventId && mgrAd.preCheckAdNoCd(bannerMuteEventId)) &&
      !mgrBannerInt.isUserClosedNativeBanner(viewName);
    return {
      bannerStatus: bOpen ? VIEW_BANNER_STATUS_OPEN : VIEW_BANNER_STATUS_CLOSE,
      bannerEventId: bOpen ? row.bannerEventId : null,
      intEventId,
      sceneFlag,
    };
  }

  static isBannerView(viewName: string): boolean {
    const row = mgrCfg.get_from_ad_banner_int_ui_db(viewName);
    // Leaves out the pause and the player's closing, which `isViewBannerValid` takes into account.
    return !!row?.bannerEventId && mgrAd.preCheckAdNoCd(row.bannerEventId);
  }

  static isViewBannerValid(viewName: string): boolean {
    return mgrBannerInt.getAdInfoByViewName(viewName).bannerStatus === VIEW_BANNER_STATUS_OPEN;
  }

  /** Views switch their banner off when it would cover what they show. */
  static addCustomDisableBannerViewName(viewName: string): void {
    mgrBannerInt.customBannerDisableViewNames.add(viewName);
  }

  static removeCustomDisableBannerViewName(viewName: string): void {
    mgrBannerInt.customBannerDisableViewNames.delete(viewName);
  }

  static isCustomDisableBannerViewName(viewName: string): boolean {
    return mgrBannerInt.customBannerDisableViewNames.has(viewName);
  }

  static onMsgUserCloseNativeBanner({ viewName }: { viewName: string }): void {
    mgrBannerInt.userClosedNativeBannerTimeViewNameDict[viewName] = Tools.time();
  }

  /** For a while, a banner that the player has closed stays away from that view. */
  static isUserClosedNativeBanner(viewName: string): boolean {
    const closed = mgrBannerInt.userClosedNativeBannerTimeViewNameDict[viewName] ?? 0;
    // With a gap of 60, a banner closed 20 seconds ago stays away and one closed 80 seconds ago
    // may return. A view never closed counts from 0, long past.
    return Tools.timeSince(closed) < mgrCop.getNumberValue('banner_user_closed_valid_gap');
  }

  // --- the banner

  /**
   * Shows what the topmost view wants.
   * @param bAskAgain a view that had no banner when it opened may have one by now
   */
  static adaptBanner(bAskAgain = false): void {
    const top = mgrBannerInt.bannerViewNameStack.at(-1);
    if (!top) {
      mgrBannerInt.closeBanner();
      return;
    }
    const info = mgrBannerInt.getAdInfoByViewName(top.viewName);
    if (info.bannerStatus === VIEW_BANNER_STATUS_NOTHING) return;
    // Fills an empty place but never replaces an ad event that was chosen at opening.
    if (bAskAgain && !top.bannerEventId) top.bannerEventId = info.bannerEventId;
    // Asked again here, as the player may have closed the banner after the view opened.
    const bClosed = mgrBannerInt.isUserClosedNativeBanner(top.viewName);
    if (top.bannerEventId && !bClosed) mgrBannerInt.showBanner(top.bannerEventId, top.viewName);
    else mgrBannerInt.closeBanner();
  }

  static readaptViewBanner(bAskAgain: boolean): void {
    mgrBannerInt.adaptBanner(bAskAgain);
  }

  static showBanner(adEventId: string, viewName: string): void {
    const gap = mgrCop.getNumberValue('banner_open_gap');
    // Comes before the old banner is closed: with a gap of 5 and an opening 3 seconds ago, the
    // present banner stays as it is.
    if (Tools.timeSince(mgrBannerInt.lastOpenBannerTime) < gap) return;
    mgrBannerInt.closeBanner();
    const banner = createView('vNativeBanner') as NativeBanner | null;
    if (!banner) return;
    // Set before `show`, so that a data refresh arriving meanwhile finds the new banner.
    mgrBannerInt.currShowingBannerEventId = adEventId;
    mgrBannerInt.bannerDialog = banner;
    getUIRoot().addChild(banner, Const.GLOBAL_ORDER_NATIVE_BANNER);
    banner.show(adEventId, viewName);
    mgrBannerInt.lastOpenBannerTime = Tools.time();
  }

  /** @param bManual by the player */
  static closeBanner(bManual = false): void {
    const adEventId = mgrBannerInt.currShowingBannerEventId;
    const banner = mgrBannerInt.bannerDialog;
    // Cleared before the node is destroyed, so whatever that sets off finds no banner. A second
    // call then has no ad event and tells the SDK nothing.
    mgrBannerInt.currShowingBannerEventId = null;
    mgrBannerInt.bannerDialog = null;
    banner?.destroy();
    if (!adEventId) return;
    mgrAd.closeAdvByType('banner');
    // Must follow `destroy`, because the clean-up leaves a binding alone while its node is still
    // valid. With `bManual` the cached ad is dropped too.
    mgrAdNative.onNativeAdViewClenup(adEventId, true, bManual);
  }

  static closeBannerOnce(bManual = false): void {
    mgrBannerInt.closeBanner(bManual);
  }

  static isNativeBannerShowing(): boolean {
    return !!mgrBannerInt._banner?.isShowingAd();
  }

  /** For whoever looks into a fault: it prints nothing. */
  static myLog(..._parts: unknown[]): void {}

  private static get _banner(): NativeBanner | null {
    // The node may have been destroyed elsewhere while `bannerDialog` still points to it.
    return mgrBannerInt.bannerDialog?.isValid ? (mgrBannerInt.bannerDialog as NativeBanner) : null;
  }
}

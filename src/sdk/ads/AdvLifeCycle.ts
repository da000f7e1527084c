/*
 * Follows a request from the moment an ad takes it to its showing, click, close or failure, and at
 * each stage answers the game, raises counters and writes statistics. Requests are told apart by
 * the identity of their data object, so ads must hand back the very object they were given. The
 * slot's openingInfo says who holds the slot; it is cleared here when that request closes or
 * fails. Loads are reported separately, by ad key alone.
 */
import { bus } from '../core/bus/QVEventDispatcher';
import { QVConfig } from '../core/config/QVConfig';
import { QVConsts } from '../core/consts/QVConsts';
import { sdk } from '../core/run';
import { QVTools } from '../core/tools/QVTools';
import { textOf } from '../core/tools/values';
import type { QVAdvNativeData } from '../panels/IMCPanel';
import type { AdvModel } from './AdvModel';
import type { AdvResults } from './AdvResults';
import { type AdError, countExp, ownError, rewardType, type ShowData, typeExp } from './adTypes';
import { QVAdvItem } from './QVAdvItem';
import type { QVAdvSlot } from './QVAdvSlot';
import { countedNames } from './rules/counterNames';
import { QVAdvExpManager } from './rules/QVAdvExpManager';

const { ADV_RESULT_CODE_SUCCESS: SUCCESS, ADV_RESULT_CODE_FAILED: FAILED } = QVConsts;

const statistics = () => sdk().statisManager;
const errorText = ({ code, msg }: AdError) => `errCode=${code};errMsg=${msg}`;

/** Ads report here what becomes of them; that turns into results, counts and statistics. */
export class AdvLifeCycle {
  /**
   * Cleared by the first video request, even one too late to be reported as the first.
   */
  isFirstPlayVideo = true;
  /** Since when the banner has been in sight, in epoch seconds. */
  bannerStartShowTime = 0;
  /** Requests that reached an ad. They are answered even if a new show list has taken their slot away. */
  private readonly _started = new WeakSet<ShowData>();

  constructor(
    private readonly _model: AdvModel,
    private readonly _results: AdvResults,
    private readonly _limits: { readonly sdkInitTime: number },
  ) {}

  /**
   * Has to come before the other reports on a request: marking the data here is what lets later
   * ones be recognised once the slot is gone or holds another request.
   */
  onAdvObjectLifeCycleShowRequest(advKey: string, data: ShowData): void {
    this._started.add(data);
    if (data.type === typeExp.video) this._tellChannelOfVideo(data);
    this.addAdvCountLog(advKey, countExp.rc);
    const item = this._itemOf(advKey, data);
    if (item)
      statistics().reportAdvBranchRequest(item, item.statisChannelName, item.statisSdkAdvId);
  }

  /** For a video: it was watched to its end. */
  onAdvObjectLifeCycleShow(
    advKey: string,
    msg: string,
    data: ShowData,
    nativeData?: QVAdvNativeData,
  ): void {
    if (!this._isOurs(data)) return;
    this._results.responseOpenAdvResult(data, SUCCESS, ownError(msg));
    // Result and reward don't depend on the ad still being in the model; the statistics below do,
    // and are left out when it has gone.
    this._rewardOn(rewardType.show, data, msg);
    this.addAdvCountLog(advKey, countExp.sc);
    const item = this._itemOf(advKey, data, nativeData);
    if (!item) return;
    if (item.showAdvType === typeExp.video) statistics().reportAdvPlayCompletion(item);
    if (item.showAdvType === typeExp.banner) this.bannerStartShowTime = QVTools.time();
    statistics().reportAdvSuccess(item, item.statisNativeAdTitle);
  }

  onAdvObjectLifeCycleClick(
    advKey: string,
    msg: string,
    data: ShowData,
    nativeData?: QVAdvNativeData,
  ): void {
    if (!this._isOurs(data)) return;
    this._results.responseClickAdvResult(data, SUCCESS, msg);
    this._rewardOn(rewardType.click, data, msg);
    this.addAdvCountLog(advKey, countExp.cc);
    const item = this._itemOf(advKey, data, nativeData);
    if (item) statistics().reportAdvClicked(item);
  }

  /**
   * The order matters. The statistics need the ad object, which dropUnlisted may remove, and
   * dropUnlisted keeps whatever is open, so the slot is freed before it. The answer goes last, so
   * that a game which opens the next ad on hearing it finds the slot free.
   */
  onAdvObjectLifeCycleClose(advKey: string, data: ShowData, nativeData?: QVAdvNativeData): void {
    if (!this._isOurs(data)) return;
    this.reportBannerShowTime(advKey, data, nativeData);
    const item = this._itemOf(advKey, data, nativeData);
    // The service knows a video's end by this name.
    if (item?.showAdvType === typeExp.video) statistics().reportAdvPlayStart(item);
    this._free(data);
    this._model.dropUnlisted();
    this._results.responseCloseAdvResult(data, SUCCESS, 'success');
  }

  /** This ad can't serve the request, but another template may. */
  onAdvObjectLifeCycleSkip(advKey: string, error: AdError, data: ShowData): void {
    if (!this._isOurs(data)) return;
    const slot = this._slotBusyWith(data);
    // If the slot has gone or serves a later request, there is no next template to try, so a
    // request that had started is answered as failed.
    if (slot) slot.showNextAdv(error);
    else if (this._started.has(data)) this._results.responseOpenAdvResult(data, FAILED, error);
    this._countFailure(advKey, error, data);
    this._model.dropUnlisted();
  }

  /**
   * Frees the slot before the answer, so that the game may ask again at once. Unlisted slots are
   * dropped last, because a request that never started is recognised by its slot alone.
   */
  onAdvObjectLifeCycleFail(advKey: string, error: AdError, data: ShowData): void {
    this._free(data);
    this.onAdvObjectLifeCycleReuse(advKey, error, data);
    this._model.dropUnlisted();
  }

  /** The request fails, but what the slot shows stays. */
  onAdvObjectLifeCycleReuse(advKey: string, error: AdError, data: ShowData): void {
    if (!this._isOurs(data)) return;
    this._results.responseOpenAdvResult(data, FAILED, error);
    this._countFailure(advKey, error, data);
  }

  /**
   * Reports that match neither a started request nor a known slot are ignored by the callers.
   */
  private _isOurs(data: ShowData): boolean {
    return this._started.has(data) || !!this._model.getAdvSlotByAdvId(data.advId);
  }

  /** A late word about an earlier request must not end the present one. */
  private _slotBusyWith(data: ShowData): QVAdvSlot | null {
    const slot = this._model.getAdvSlotByAdvId(data.advId);
    if (!slot?.openingInfo) return null;
    // Say A has started and B now holds the slot: a late report with A gives null, as the data
    // differs and A is in _started. Data that never started is taken to mean whatever the slot has
    // open.
    return slot.openingInfo.data === data || !this._started.has(data) ? slot : null;
  }

  private _free(data: ShowData): void {
    const slot = this._slotBusyWith(data);
    if (slot) slot.openingInfo = null;
  }

  private _rewardOn(occasion: string, data: ShowData, msg: string): void {
    // A request without a rewardType is rewarded on show; one that names click gets nothing until
    // the click.
    const bDue = (data.rewardType ?? rewardType.show) === occasion;
    if (bDue) this._results.responseRewardAdvResult(data, SUCCESS, msg);
  }

  // --- loading

  onAdvObjectLifeCycleRequest(advKey: string): void {
    this._reportLoad(advKey, true, statistics().reportAdvLoadAdvRequest);
  }

  onAdvObjectLifeCycleRequestSuccess(advKey: string): void {
    this._reportLoad(advKey, false, statistics().reportAdvLoadAdvSuccess);
  }

  onAdvObjectLifeCycleRequestFailed(advKey: string, error: AdError): void {
    this._reportLoad(advKey, false, (item) =>
      statistics().reportAdvLoadAdvFailed(item, errorText(error)),
    );
  }

  /** The rows of a load come in pairs: its beginning, and one end. */
  private _reportLoad(advKey: string, bLoading: boolean, report: (item: QVAdvItem) => void): void {
    const object = this._model.getAdvObjectByAdvKey(advKey);
    // The flag lets through changes only: a second beginning during a load is dropped, and so is a
    // failure after a success.
    if (!object || object.isReportLoading === bLoading) return;
    object.isReportLoading = bLoading;
    // The "!" holds because the ad was just found under the same key.
    report(this._itemOf(advKey, {})!);
  }

  // --- counters and statistics

  addAdvCountLog(advKey: string, kind: string): void {
    // An ad may belong to several templates, so one event can raise counters for each of them. The
    // slots are refreshed afterwards because their choice of ads may depend on these counts.
    const tids = this._model.getTemplatesByAdvKey(advKey).map(({ templateId }) => templateId);
    const type = this._model.getAdvObjectByAdvKey(advKey)?.advType;
    for (const name of countedNames(tids, type, kind)) QVAdvExpManager.updateExpValue(name);
    this._model.refreshSlots();
  }

  addAdvFailCount(advKey: string): void {
    this.addAdvCountLog(advKey, countExp.fc);
  }

  private _countFailure(advKey: string, error: AdError, data: ShowData): void {
    this.addAdvFailCount(advKey);
    const item = this._itemOf(advKey, data);
    if (item) statistics().reportAdvFail(item, errorText(error));
  }

  reportBannerShowTime(advKey: string, data: ShowData, nativeData?: QVAdvNativeData): void {
    const item = this._itemOf(advKey, data, nativeData);
    const seconds = Math.floor(QVTools.time() - this.bannerStartShowTime);
    // A start of 0 means that no banner has been shown yet; without this check the whole time
    // since the epoch would be reported. From 1000 to 1012.7 gives 12 seconds, and less than one
    // second gives no row.
    if (item?.showAdvType !== typeExp.banner || !this.bannerStartShowTime || seconds <= 0) return;
    statistics().reportAdvClose(item, String(seconds));
  }

  /**
   * Null when the model no longer has the ad. A statisticsType takes the place of advType, so the
   * callers' checks for video and banner go by it.
   */
  private _itemOf(advKey: string, data: ShowData, nativeData?: QVAdvNativeData): QVAdvItem | null {
    const object = this._model.getAdvObjectByAdvKey(advKey);
    if (!object) return null;
    return Object.assign(new QVAdvItem(data), {
      showAdvType: object.statisticsType || object.advType,
      statisChannelName: object.statisticsAdvertiser,
      statisSdkAdvId: object.arg,
      statisNativeAdTitle: textOf(nativeData?.title),
    });
  }

  /** Some channels count videos themselves, and how soon the first was asked for. */
  private _tellChannelOfVideo({ tag = '' }: ShowData): void {
    // The key names a config entry, and its value is sent as the first parameter, followed by the
    // tag.
    const post = (key: string, ...values: string[]) =>
      bus().dispatch(QVConsts.CMD_SDK_CHANNEL_TALLYHUB_POST, [QVConfig.get(key), tag, ...values]);
    const seconds = Math.floor(QVTools.secondsSince(this._limits.sdkInitTime));
    const limitKey = 't_sdk_miniplay_game_adv_point_first_click_event_report_time_limit';
    // With a limit of 60, a first video 12.8 seconds after the start posts "12" and then the
    // ordinary event; at 90 seconds only the ordinary one is posted.
    if (this.isFirstPlayVideo && seconds < QVConfig.getNumber(limitKey)) {
      post('s_sdk_miniplay_game_adv_point_first_click_event_id', String(seconds));
    }
    this.isFirstPlayVideo = false;
    post('s_sdk_miniplay_game_click_video_event_id');
  }
}

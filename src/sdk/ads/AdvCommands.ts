/*
 * Takes the game's ad commands off the bus, finds the slot concerned in the model and either
 * answers at once through AdvResults or hands the request on to the slot. What an opened ad does
 * later comes back through AdvLifeCycle, not through here. Pause and resume also arrive here and
 * split a banner's time in sight into stretches. Nothing is served until listen() has run.
 */
import { QVEvent } from '../core/bus/QVEvent';
import { bus, serveCommand } from '../core/bus/QVEventDispatcher';
import { QVConsts } from '../core/consts/QVConsts';
import { sdk } from '../core/run';
import { postCommonEvent } from '../core/statistics/StatisShortcuts';
import { QVTools } from '../core/tools/QVTools';
import { type Fields, fieldsOf, textOf, toArray } from '../core/tools/values';
import type { AdvLifeCycle } from './AdvLifeCycle';
import type { AdvLimits } from './AdvLimits';
import type { AdvModel } from './AdvModel';
import type { AdvResults } from './AdvResults';
import { ownError, type ShowData, typeExp } from './adTypes';
import { QVAdvNativeObjectBase } from './objects/QVAdvNativeObjectBase';
import { QVAdvItem } from './QVAdvItem';
import type { QVAdvSlot } from './QVAdvSlot';

const { ADV_RESULT_CODE_SUCCESS: SUCCESS, ADV_RESULT_CODE_FAILED: FAILED } = QVConsts;

const NATIVE_CLICK_EVENT = '109';
const NO_AD_OPEN = 'no ad open!';
const NO_SLOT = 'no advSlot';

/** Serves the game's commands about ads. Every one of them is answered. */
export class AdvCommands {
  constructor(
    private readonly _limits: AdvLimits,
    private readonly _model: AdvModel,
    private readonly _results: AdvResults,
    private readonly _life: AdvLifeCycle,
  ) {}

  listen(): void {
    const { PRIORITY_NONE } = QVConsts;
    // The handlers are passed as bare methods, so call(this) gives them back their instance;
    // without it this._model and the rest would be out of reach.
    const serve = (cmd: string, handler: (data: Fields) => void) =>
      serveCommand(cmd, PRIORITY_NONE, ({ data }) => handler.call(this, fieldsOf(data)));
    serve(QVConsts.CMD_OPEN_ADV, this.onCmdOpenAdv);
    serve(QVConsts.CMD_CLOSE_ADV, this.onCmdCloseAdv);
    serve(QVConsts.CMD_CLOSE_NATIVE_ADV, this.onCmdCloseNativeAdv);
    serve(QVConsts.CMD_CLICK_NATIVE_ADV, this.onCmdClickNativeAdv);
    serve(QVConsts.CMD_GET_ADV_STATE, this.onCmdGetAdvState);
    serve(QVConsts.CMD_CLOSE_ALL_ADV_BY_TYPE, this.onCmdCloseAllAdvByType);
    bus().addListener(QVConsts.CMD_SDK_ON_GAME_RESUME, PRIORITY_NONE, () =>
      this.onCmdSdkOnGameResume(),
    );
    bus().addListener(QVConsts.CMD_SDK_ON_GAME_PAUSE, PRIORITY_NONE, () =>
      this.onCmdSdkOnGamePause(),
    );
  }

  // --- opening

  onCmdOpenAdv(data: ShowData): void {
    // Counted before any check, so the total includes requests that are refused below.
    sdk().statisManager.reportAdvTotalRequest(new QVAdvItem(data));
    const refusal = this._refusalOf(textOf(data.advId));
    // The "!" holds because _refusalOf gives a text whenever the id has no slot.
    if (refusal) this._results.responseOpenAdvResult(data, FAILED, ownError(refusal));
    else this._model.getAdvSlotByAdvId(data.advId)!.openAdv(data);
  }

  /**
   * The slot's cool-down comes last because passSlot also starts the next one; a request refused
   * for another reason must not use it up. With rcd 5000, a request that passes at 0 s blocks one
   * at 3 s, which leaves the time as it was, so one at 5 s passes.
   */
  private _refusalOf(advId: string): string | null {
    if (this._limits.isInAllLaunchCd()) return 'in all adv launch cd';
    const slot = this._model.getAdvSlotByAdvId(advId);
    if (!slot) return `广告位${advId}对应的advSlot不存在`;
    if (slot.openingInfo) return `广告位${advId}已有广告请求中或正在展示`;
    return this._limits.passSlot(advId, slot.rcd) ? null : `广告位[${advId}]in cd`;
  }

  /**
   * Answers with one entry per id: an id without a slot counts as having no ad, and repeated ids
   * fall together.
   */
  onCmdGetAdvState({ advIds, userData }: Fields): void {
    const stateOf = (advId: string) => {
      const slot = this._model.getAdvSlotByAdvId(advId);
      return [advId, slot ? slot.preLoadState : QVConsts.ADV_PRELOAD_STATE_NOAD];
    };
    this._results.getAdvStateResult(
      Object.fromEntries(toArray(advIds).map(textOf).map(stateOf)),
      userData,
    );
  }

  // --- closing

  onCmdCloseAdv(data: ShowData): void {
    const slot = this._model.getAdvSlotByAdvId(data.advId);
    const object = slot?.openingInfo?.object;
    if (!slot) this._results.responseCloseAdvResult(data, FAILED, 'advSlot未找到!');
    else if (!slot.openingInfo)
      this._results.responseCloseAdvResult(data, FAILED, 'advSlot没有广告执行!');
    else if (!object) this._results.responseCloseAdvResult(data, FAILED, NO_AD_OPEN);
    else if (slot.closeAdv(data) && object instanceof QVAdvNativeObjectBase) {
      // Other kinds of ad get no answer here: theirs is sent by onAdvObjectLifeCycleClose when the
      // ad reports that it has closed.
      this._results.responseCloseAdvResult(data, SUCCESS, 'close adv success');
    }
  }

  onCmdCloseAllAdvByType(data: ShowData): void {
    // The list is complete before anything closes, since a close can lead to dropUnlisted, which
    // deletes slots from this map.
    const showing = [...this._model.advId_2_advSlot.values()].filter(
      ({ openingInfo }) => openingInfo?.object && openingInfo.data.type === data.type,
    );
    // This filter does the closing itself. Each slot gets a copy of the data with its own advId,
    // and one that closes is enough for success.
    const closed = showing.filter((slot) => closeAny(slot, { ...data, advId: slot.advId }));
    if (closed.length) this._results.responseCloseAllAdvResult(data, SUCCESS, '关闭成功');
    else this._results.responseCloseAllAdvResult(data, FAILED, 'no ad show');
  }

  // --- ads that the game draws

  /** Where nothing is open, that is as it should be. */
  onCmdCloseNativeAdv(data: ShowData): void {
    // Looked up before the dispatch, as closing may remove a slot that is no longer listed.
    const bSlot = !!this._model.getAdvSlotByAdvId(data.advId);
    if (bSlot) bus().dispatch(QVConsts.CMD_SDK_CLOSE_NATIVE_ADV, data);
    const [code, msg] = bSlot ? [SUCCESS, '关闭成功'] : [FAILED, NO_SLOT];
    this._results.responseCloseNativeAdvResult(data, code, msg);
  }

  onCmdClickNativeAdv(data: ShowData): void {
    postCommonEvent(NATIVE_CLICK_EVENT, textOf(data.advId));
    const fault = this._clickNativeAd(data);
    this._results.responseClickNativeAdvResult(data, fault ? FAILED : SUCCESS, fault ?? '点击成功');
  }

  /** Null when the slot had such an ad to take it. */
  private _clickNativeAd(data: ShowData): string | null {
    const slot = this._model.getAdvSlotByAdvId(data.advId);
    if (!slot) return NO_SLOT;
    // Read before the dispatch, because a listener that ends the ad would clear openingInfo.
    const bNative = slot.openingInfo?.object instanceof QVAdvNativeObjectBase;
    return bus().dispatch(QVConsts.CMD_SDK_CLICK_NATIVE_ADV, data) && bNative ? null : NO_AD_OPEN;
  }

  // --- a banner is not seen while the page is hidden

  onCmdSdkOnGamePause(): void {
    // Reports the stretch that ends now; resuming starts a new one. A banner shown at 100 s,
    // paused at 130, resumed at 200 and closed at 210 is reported as 30 and then 10 seconds.
    const banner = this._model.getAdvObjectOpeningByAdvType(typeExp.banner);
    const nativeData = banner instanceof QVAdvNativeObjectBase ? banner.nativeData : undefined;
    if (banner?.showData)
      this._life.reportBannerShowTime(banner.advKey, banner.showData, nativeData);
  }

  onCmdSdkOnGameResume(): void {
    if (this._model.getAdvObjectOpeningByAdvType(typeExp.banner))
      this._life.bannerStartShowTime = QVTools.time();
  }
}

/**
 * Native ads are closed directly on the object and count as closed; for others closeAdv decides.
 */
function closeAny(slot: QVAdvSlot, data: ShowData): boolean {
  const object = slot.openingInfo?.object;
  if (!(object instanceof QVAdvNativeObjectBase)) return slot.closeAdv(data);
  object.closeNativeAdv(new QVEvent(QVConsts.CMD_SDK_CLOSE_NATIVE_ADV, data));
  return true;
}

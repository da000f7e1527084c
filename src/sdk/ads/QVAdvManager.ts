import { QVEvent } from '../core/bus/QVEvent';
import { bus, serveCommand } from '../core/bus/QVEventDispatcher';
import { QVConsts } from '../core/consts/QVConsts';
import { offerSection } from '../core/debug/sections';
import { sdk } from '../core/run';
import { attempt } from '../core/services/QVLog';
import { postCommonEvent } from '../core/statistics/StatisShortcuts';
import { QVTools } from '../core/tools/QVTools';
import { type Fields, fieldsOf, textOf, toArray } from '../core/tools/values';
import { AdvLifeCycle } from './AdvLifeCycle';
import { ownError, type ShowData, typeExp } from './adTypes';
import { QVAdvNativeObjectBase } from './objects/QVAdvNativeObjectBase';
import { QVAdvItem } from './QVAdvItem';
import type { QVAdvSlot } from './QVAdvSlot';

const { ADV_RESULT_CODE_SUCCESS: SUCCESS, ADV_RESULT_CODE_FAILED: FAILED } = QVConsts;

/** Before all others who hear of a new configuration. */
const REBUILD_PRIORITY = 1;
const NATIVE_CLICK_EVENT = '109';
const NO_AD_OPEN = 'no ad open!';

/** Serves the game's commands about ads. Every one of them is answered. */
export class QVAdvManager extends AdvLifeCycle {
  init(): void {
    this.limits.init();
    offerSection('ads');
    const { PRIORITY_NONE } = QVConsts;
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
    bus().addListener(QVConsts.CMD_SDK_ON_COP_CHANGED, REBUILD_PRIORITY, () => this.onCopChanged());
  }

  onCopChanged(): void {
    attempt('QVAdvManager.onCopChanged err:', () => this.initAdv());
  }

  // --- opening

  onCmdOpenAdv(data: ShowData): void {
    sdk().statisManager.reportAdvTotalRequest(new QVAdvItem(data));
    const refusal = this._refusalOf(textOf(data.advId));
    if (refusal) this.responseOpenAdvResult(data, FAILED, ownError(refusal));
    else this.getAdvSlotByAdvId(data.advId)!.openAdv(data);
  }

  private _refusalOf(advId: string): string | null {
    if (this.limits.isInAllLaunchCd()) return 'in all adv launch cd';
    const slot = this.getAdvSlotByAdvId(advId);
    if (!slot) return `广告位${advId}对应的advSlot不存在`;
    if (slot.openingInfo) return `广告位${advId}已有广告请求中或正在展示`;
    return this.limits.passSlot(advId, slot.rcd) ? null : `广告位[${advId}]in cd`;
  }

  onCmdGetAdvState({ advIds, userData }: Fields): void {
    const stateOf = (advId: string) => {
      const slot = this.getAdvSlotByAdvId(advId);
      return [advId, slot ? slot.preLoadState : QVConsts.ADV_PRELOAD_STATE_NOAD];
    };
    this.getAdvStateResult(Object.fromEntries(toArray(advIds).map(textOf).map(stateOf)), userData);
  }

  // --- closing

  onCmdCloseAdv(data: ShowData): void {
    const slot = this.getAdvSlotByAdvId(data.advId);
    const object = slot?.openingInfo?.object;
    if (!slot) this.responseCloseAdvResult(data, FAILED, 'advSlot未找到!');
    else if (!slot.openingInfo) this.responseCloseAdvResult(data, FAILED, 'advSlot没有广告执行!');
    else if (!object) this.responseCloseAdvResult(data, FAILED, NO_AD_OPEN);
    else if (slot.closeAdv(data) && object instanceof QVAdvNativeObjectBase) {
      this.responseCloseAdvResult(data, SUCCESS, 'close adv success');
    }
  }

  onCmdCloseAllAdvByType(data: ShowData): void {
    const showing = [...this.advId_2_advSlot.values()].filter(
      ({ openingInfo }) => openingInfo?.object && openingInfo.data.type === data.type,
    );
    const closed = showing.filter((slot) => closeAny(slot, { ...data, advId: slot.advId }));
    if (closed.length) this.responseCloseAllAdvResult(data, SUCCESS, '关闭成功');
    else this.responseCloseAllAdvResult(data, FAILED, 'no ad show');
  }

  // --- ads that the game draws

  onCmdCloseNativeAdv(data: ShowData): void {
    const fault = this._tellNativeAds(QVConsts.CMD_SDK_CLOSE_NATIVE_ADV, data);
    this.responseCloseNativeAdvResult(data, fault ? FAILED : SUCCESS, fault ?? '关闭成功');
  }

  onCmdClickNativeAdv(data: ShowData): void {
    postCommonEvent(NATIVE_CLICK_EVENT, textOf(data.advId));
    const fault = this._tellNativeAds(QVConsts.CMD_SDK_CLICK_NATIVE_ADV, data);
    this.responseClickNativeAdvResult(data, fault ? FAILED : SUCCESS, fault ?? '点击成功');
  }

  /** Null when the slot had such an ad to take it. */
  private _tellNativeAds(type: string, data: ShowData): string | null {
    const slot = this.getAdvSlotByAdvId(data.advId);
    if (!slot) return 'no advSlot';
    const bNative = slot.openingInfo?.object instanceof QVAdvNativeObjectBase;
    return bus().dispatch(type, data) && bNative ? null : NO_AD_OPEN;
  }

  // --- a banner is not seen while the page is hidden

  onCmdSdkOnGamePause(): void {
    const banner = this.getAdvObjectOpeningByAdvType(typeExp.banner);
    const nativeData = banner instanceof QVAdvNativeObjectBase ? banner.nativeData : undefined;
    if (banner?.showData) this.reportBannerShowTime(banner.advKey, banner.showData, nativeData);
  }

  onCmdSdkOnGameResume(): void {
    if (this.getAdvObjectOpeningByAdvType(typeExp.banner))
      this.bannerStartShowTime = QVTools.time();
  }
}

function closeAny(slot: QVAdvSlot, data: ShowData): boolean {
  const object = slot.openingInfo?.object;
  if (!(object instanceof QVAdvNativeObjectBase)) return slot.closeAdv(data);
  object.closeNativeAdv(new QVEvent(QVConsts.CMD_SDK_CLOSE_NATIVE_ADV, data));
  return true;
}

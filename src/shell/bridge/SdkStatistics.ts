import { getHost } from '@/engine';
import { above } from '../above';
import { mgrCfg } from '../tables/mgrCfg';
import { mgrCop } from '../tables/mgrCop';
import { SdkBridge } from './SdkBridge';

/** One report: its kind, what belongs to it, and whether a guide was running. */
export type StatisticsArray = string[];

declare module '@/framework' {
  interface Messages {
    MSG_STATIS_STAGE_START: StatisticsArray;
    MSG_STATIS_STAGE_END: StatisticsArray;
    MSG_STATIS_ITEM: StatisticsArray;
  }
}

type Value = string | number;

/** Reports what players do. Nobody waits for an answer. */
export class SdkStatistics extends SdkBridge {
  static DEBUG = true;
  /** Buttons show which event they report. */
  static bShowStatisticsInfo = false;

  static statisOnStageStart(stageName: Value, reason: string): void {
    this._debug('statisOnStageStart(stageName)', stageName, reason);
    this.sendMsg('MSG_STATIS_STAGE_START', this._report('levelStart', stageName, reason));
  }

  /** @param result 1 for a win. The name has to be that of the start, or the SDK can't tell the time between. */
  static statisOnStageEnd(stageName: Value, result: number, reason: string): void {
    this._debug('statisOnStageEnd(stageName)', stageName, result, reason);
    const unused = [0, 0, 0, 0, 0];
    const array = this._report('levelComplete', stageName, result, reason, ...unused);
    this.sendMsg('MSG_STATIS_STAGE_END', array);
  }

  static statisOnAddItemAmount(itemId: number, change: number, reasonId: string): void {
    this._debug('statisOnAddItemAmount(itemId)', itemId, change, reasonId);
    if (mgrCop.getNumberValue('b_open_statics_item') === 0) return;
    const direction = change > 0 ? 1 : 0;
    const array = this._report('coinChange', itemId, direction, Math.abs(change), reasonId);
    this.sendMsg('MSG_STATIS_ITEM', array);
  }

  static statisOnItemBought(shopId: number, count: number, extra?: string): void {
    this._report('itemBuy', shopId, Math.abs(count), extra || 0);
  }

  static statisOnBuyAction(description: string, shopId: Value, count: number): void {
    this._report('buyAction', description || 0, shopId, count);
  }

  static statisCommonEvent(eventId: Value, param1?: Value, param2?: Value): void {
    this._report('commonEvent', eventId, param1 || 0, param2 || 0);
  }

  /** @param step 1 when the video is offered, 2 when it starts */
  static statisVideoPointEvent(adEventId: string, step: number): void {
    const tag = mgrCfg.get_from_ad_event_db(adEventId)?.adTag;
    this._report('videoPointEvent', tag || 0, step);
  }

  static postTallyhub(data: StatisticsArray): void {
    getHost().log('log', 'mgrSdk:postTallyhub(data)', data);
    this._send('/c/postTallyhub', data);
  }

  static getGuideParam(): string {
    return above.guide.isGuiding() ? '1' : '0';
  }

  private static _report(kind: string, ...values: Value[]): StatisticsArray {
    const array = [kind, ...values.map(String), this.getGuideParam()];
    this.postTallyhub(array);
    return array;
  }

  private static _debug(operation: string, ...values: Value[]): void {
    if (this.DEBUG) getHost().log('log', `mgrSdk:${operation}`, ...values);
  }
}

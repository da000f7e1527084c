import { getHost } from '@/engine';
import { MsgHandler } from '@/framework';
import { above } from '../above';
import { mgrCfg } from '../tables/mgrCfg';
import { mgrCop } from '../tables/mgrCop';
import { send, wire } from './wire';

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

/* Reports what players do. Nobody waits for an answer. */

const bus = new MsgHandler();
/** Of which the end has yet to be told. */
const openStages = new Set<string>();

export function statisOnStageStart(stageName: Value, reason: string): void {
  trace('statisOnStageStart(stageName)', stageName, reason);
  openStages.add(String(stageName));
  bus.sendMsg('MSG_STATIS_STAGE_START', report('levelStart', stageName, reason));
}

/** @param result 1 for a win. The name has to be that of the start, or the SDK can't tell the time between. */
export function statisOnStageEnd(stageName: Value, result: number, reason: string): void {
  trace('statisOnStageEnd(stageName)', stageName, result, reason);
  openStages.delete(String(stageName));
  const unused = [0, 0, 0, 0, 0];
  const array = report('levelComplete', stageName, result, reason, ...unused);
  bus.sendMsg('MSG_STATIS_STAGE_END', array);
}

/** For a stage that goes: if it had no end, this is it. */
export function statisOnStageLeft(stageName: Value): void {
  if (openStages.has(String(stageName))) statisOnStageEnd(stageName, 0, '离开');
}

export function statisOnAddItemAmount(itemId: number, change: number, reasonId: string): void {
  trace('statisOnAddItemAmount(itemId)', itemId, change, reasonId);
  if (mgrCop.getNumberValue('b_open_statics_item') === 0) return;
  const direction = change > 0 ? 1 : 0;
  const array = report('coinChange', itemId, direction, Math.abs(change), reasonId);
  bus.sendMsg('MSG_STATIS_ITEM', array);
}

export function statisOnItemBought(shopId: number, count: number, extra?: string): void {
  report('itemBuy', shopId, Math.abs(count), extra || 0);
}

export function statisOnBuyAction(description: string, shopId: Value, count: number): void {
  report('buyAction', description || 0, shopId, count);
}

export function statisCommonEvent(eventId: Value, param1?: Value, param2?: Value): void {
  report('commonEvent', eventId, param1 || 0, param2 || 0);
}

/** @param step 1 when the video is offered, 2 when it starts */
export function statisVideoPointEvent(adEventId: string, step: number): void {
  const tag = mgrCfg.get_from_ad_event_db(adEventId)?.adTag;
  report('videoPointEvent', tag || 0, step);
}

export function postTallyhub(data: StatisticsArray): void {
  getHost().log('log', 'mgrSdk:postTallyhub(data)', data);
  send('/c/postTallyhub', data);
}

export function getGuideParam(): string {
  return above.guide.isGuiding() ? '1' : '0';
}

function report(kind: string, ...values: Value[]): StatisticsArray {
  const array = [kind, ...values.map(String), getGuideParam()];
  postTallyhub(array);
  return array;
}

function trace(operation: string, ...values: Value[]): void {
  if (wire.DEBUG) getHost().log('log', `mgrSdk:${operation}`, ...values);
}

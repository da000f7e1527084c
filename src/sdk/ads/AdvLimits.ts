import { QVConfig } from '../core/config/QVConfig';
import { QVLog } from '../core/services/QVLog';
import { readRecord, writeRecord } from '../core/services/storedRecord';
import { QVTools } from '../core/tools/QVTools';
import { fieldsOf, numberOf } from '../core/tools/values';
import { geOldAdvTypeByNew, typeExp } from './adTypes';

const RECORD = 'QVAdvManager';

/** The types that can be limited at all. */
export const LIMITED_TYPES: string[] = [
  typeExp.inter,
  typeExp.banner,
  typeExp.embed,
  typeExp.video,
  typeExp.url,
  typeExp.paster,
];

const limitOf = (type: string, key: string) =>
  LIMITED_TYPES.includes(type) ? QVConfig.getNumber(key) : 0;

/** Keeps ads from coming too early, too soon after one another, or too often in a day. Cool-downs are milliseconds. */
export class AdvLimits {
  sdkInitTime = 0;
  /** When each type was last opened, each slot last asked and each template last drawn, in epoch seconds. */
  private readonly advTypeLastTriggerTimeLog = new Map<string, number>();
  private readonly advId_2_lastRequestTime = new Map<string, number>();
  private readonly tid_lastRequestTime = new Map<string, number>();
  private advTypeDailyCountLog = new Map<string, number>();
  private advTypeDailyRefreshTime = 0;

  init(): void {
    this.sdkInitTime = QVTools.time();
    this.loadRecord();
  }

  getLaunchCdByType(type: string): number {
    return limitOf(type, `i_sdk_adv_${type}_launch_cd`);
  }

  getAdvTypeCd(type: string): number {
    return limitOf(type, `i_sdk_adv_type_${geOldAdvTypeByNew(type)}_cd`);
  }

  getAdvTypeDailyLimit(type: string): number {
    return limitOf(type, `i_sdk_adv_type_${geOldAdvTypeByNew(type)}_daily_limit`);
  }

  getAdvTypeLastTriggerTimeLog(): ReadonlyMap<string, number> {
    return this.advTypeLastTriggerTimeLog;
  }

  getAdvTypeDailyCountLog(): ReadonlyMap<string, number> {
    return this.advTypeDailyCountLog;
  }

  isInAllLaunchCd(): boolean {
    return msSince(this.sdkInitTime) < QVConfig.getNumber('i_sdk_adv_all_launch_cd');
  }

  /** Why no ad of this type may open now; null when one may. */
  objectionTo(type: string): string | null {
    if (msSince(this.sdkInitTime) < this.getLaunchCdByType(type)) return 'in launch cd';
    const cd = this.getAdvTypeCd(type);
    const waited = msSince(this.advTypeLastTriggerTimeLog.get(type));
    if (cd > 0 && waited <= cd) return `in type cd, ${Math.round(waited)} of ${cd} ms`;
    const limit = this.getAdvTypeDailyLimit(type);
    const count = this.getDailyCount(type);
    return limit > 0 && count >= limit ? `daily limit, ${count} of ${limit}` : null;
  }

  /** False within the slot's cool-down; else the next one begins. */
  passSlot(advId: string, rcd: number): boolean {
    return passCoolDown(this.advId_2_lastRequestTime, advId, rcd);
  }

  passTemplate(tid: string, rcd: number): boolean {
    return passCoolDown(this.tid_lastRequestTime, tid, rcd);
  }

  countOpen(type: string): void {
    this.advTypeLastTriggerTimeLog.set(type, QVTools.time());
    const count = this.getDailyCount(type) + 1;
    this.advTypeDailyCountLog.set(type, count);
    this.saveRecord();
  }

  // --- the day's record

  getDailyCount(type: string): number {
    this.tryDailyRefresh();
    return this.advTypeDailyCountLog.get(type) ?? 0;
  }

  loadRecord(): void {
    const record = readRecord(RECORD);
    const counts = Object.entries(fieldsOf(record.advTypeDailyCountLog));
    this.advTypeDailyCountLog = new Map(counts.map(([type, count]) => [type, numberOf(count)]));
    this.advTypeDailyRefreshTime = numberOf(record.advTypeDailyRefreshTime);
    this.tryDailyRefresh();
  }

  saveRecord(): void {
    writeRecord(RECORD, {
      ...readRecord(RECORD),
      advTypeDailyCountLog: Object.fromEntries(this.advTypeDailyCountLog),
      advTypeDailyRefreshTime: this.advTypeDailyRefreshTime,
    });
  }

  tryDailyRefresh(): void {
    if (QVTools.isOneDay(this.advTypeDailyRefreshTime, QVTools.time())) return;
    QVLog.console.log('QVAdvManager-tryDailyRefresh 进行日常刷新');
    this.advTypeDailyCountLog.clear();
    this.advTypeDailyRefreshTime = QVTools.time();
    this.saveRecord();
  }
}

const msSince = (moment?: number) => QVTools.secondsSince(moment) * 1000;

/** False when `key` has passed less than `rcd` milliseconds ago; else it passes now. */
export function passCoolDown(lastTimes: Map<string, number>, key: string, rcd: number): boolean {
  if (msSince(lastTimes.get(key)) < rcd) return false;
  lastTimes.set(key, QVTools.time());
  return true;
}

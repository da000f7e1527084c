import { bus } from '../../core/bus/QVEventDispatcher';
import { QVConsts } from '../../core/consts/QVConsts';
import { perRun } from '../../core/run';
import { QVLog } from '../../core/services/QVLog';
import { readRecord, writeRecord } from '../../core/services/storedRecord';
import { QVTools } from '../../core/tools/QVTools';
import { fieldsOf, numberOf } from '../../core/tools/values';
import { dataExp } from '../adTypes';
import { holds } from './expression';

interface Counter {
  exp_name: string;
  /** The period in which it was last counted. */
  exp_time: string;
  exp_value: number;
}

const RECORD = 'QVAdvExpManager';
/** Counts between two saves. */
const SAVE_EVERY = 10;

/** Counts what ads do by day, week, month and year, and judges the show list's rules by that. */
export class QVAdvExpManager {
  static readonly getInstance = perRun(() => new QVAdvExpManager());

  private availableExpKeyArray = new Set<string>();
  private readonly expValueCache = new Map<string, Counter>();
  private updateValue = SAVE_EVERY;

  private constructor() {
    for (const [name, stored] of Object.entries(readRecord(RECORD))) {
      const { exp_time, exp_value } = fieldsOf(stored);
      if (exp_time === getKeyTimeString(name)) this._set(name, numberOf(exp_value));
    }
    bus().addListener(QVConsts.CMD_SDK_ON_GAME_PAUSE, QVConsts.PRIORITY_NONE, () =>
      this.saveStoreValue(),
    );
  }

  static updateExpKeys(names: readonly string[]): void {
    QVAdvExpManager.getInstance().availableExpKeyArray = new Set(names);
  }

  static updateExpValue(name: string): void {
    QVAdvExpManager.getInstance().setStoreValue(name);
  }

  /** A rule that can't be read does not hold. */
  static calcExp(expr: unknown): boolean {
    QVLog.debug('QVAdvExpManager.calcExp', expr);
    try {
      return holds(expr, (token) => QVAdvExpManager.getInstance().getCalcExpValue(token));
    } catch {
      QVLog.console.warn('QVAdvExpManager exp规则错误：', expr);
      return false;
    }
  }

  getExpKeys(): string[] {
    return [...this.availableExpKeyArray];
  }

  getCalcExpValue(token: string): string | number {
    return this.availableExpKeyArray.has(token) ? this.getStoreValue(token) : token;
  }

  getStoreValue(name: string): number {
    const counter = this.expValueCache.get(name);
    return counter?.exp_time === getKeyTimeString(name) ? counter.exp_value : 0;
  }

  /** Counts one more. */
  setStoreValue(name: string): void {
    if (!this.availableExpKeyArray.has(name)) return;
    this._set(name, this.getStoreValue(name) + 1);
    if (--this.updateValue > 0) return;
    this.updateValue = SAVE_EVERY;
    this.saveStoreValue();
  }

  saveStoreValue(): void {
    writeRecord(RECORD, Object.fromEntries(this.expValueCache));
  }

  private _set(name: string, value: number): void {
    this.expValueCache.set(name, {
      exp_name: name,
      exp_time: getKeyTimeString(name),
      exp_value: value,
    });
  }
}

/** The period that runs now for this counter. A week bears the date of its Monday. */
function getKeyTimeString(name: string): string {
  const date = QVTools.dateOf();
  if (name[0] === dataExp.y) return QVTools.formatDate(date, 'yyyy');
  if (name[0] === dataExp.m) return QVTools.formatDate(date, 'yyyyMM');
  if (name[0] === dataExp.w) date.setDate(date.getDate() - ((date.getDay() + 6) % 7));
  return QVTools.formatDate(date, 'yyyyMMdd');
}

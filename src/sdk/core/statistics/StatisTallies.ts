/*
 * Counts reported events in memory and writes the counts out as lines of text. `countEvent`
 * chooses a tally by the table's type and builds a key from some of the values; the getters then
 * sort the keys and format them. Nothing is stored or cleared here, so the counts last as long as
 * the object.
 */
import { QVConsts } from '../consts/QVConsts';
import { integerOf, textOf } from '../tools/values';

/** How often each key came, and what its amounts add up to. */
class Tally {
  private readonly _entries = new Map<string, { count: number; sum: number }>();

  add(keyParts: unknown[], amount: unknown = 0): void {
    // The parts 5 and 12 share the entry '5-12', however often they come.
    const key = keyParts.map(textOf).join('-');
    const { count = 0, sum = 0 } = this._entries.get(key) ?? {};
    // Amounts may be negative: 30 and then -10 leave a count of 2 and a sum of 20.
    this._entries.set(key, { count: count + 1, sum: sum + integerOf(amount) });
  }

  lines(
    write = (key: string, count: number, _sum: number) => `${key}: ${count}`,
    compare?: (a: string, b: string) => number,
  ): string[] {
    // Sorts a copy of the keys. Without `compare` the order is that of plain text, with '10'
    // before '9'.
    return [...this._entries.keys()].sort(compare).map((key) => {
      const { count, sum } = this._entries.get(key)!;
      return write(key, count, sum);
    });
  }
}

/**
 * Compares runs of digits as numbers, so '9-1' comes before '10-1'.
 */
const byNumbers = (a: string, b: string) => a.localeCompare(b, 'en', { numeric: true });

/** What was reported in this run, for a tester to read in the debug panel. */
export class StatisTallies {
  private readonly pointEventLog = new Tally();
  private readonly commonEventLog = new Tally();
  private readonly levelStartLog = new Tally();
  private readonly levelCompletetLog = new Tally();
  private readonly videoPointLog = new Tally();
  private readonly buyActionLog = new Tally();
  private readonly coinChangeLog = new Tally();

  countPoint(eventId: number, param: number): void {
    this.pointEventLog.add([eventId, param]);
  }

  countEvent(type: string, values: readonly unknown[]): void {
    // The values come without their kind, so the first is already the event's own. A type with no
    // branch below is not counted.
    const [s1, s2, s3, s4] = values;
    if (type === QVConsts.STATIS_TYPE_COMMON_EVENT) this.commonEventLog.add([s1, s2]);
    if (type === QVConsts.STATIS_TYPE_LEVEL_START_EVENT) this.levelStartLog.add([s1]);
    if (type === QVConsts.STATIS_TYPE_VIDEO_POINT_EVENT) this.videoPointLog.add([s1, s2]);
    if (type === QVConsts.STATIS_TYPE_BUY_ACTION) this.buyActionLog.add([s1, s2, s3]);
    // The third value is the amount to add up; the fourth belongs to the key.
    if (type === QVConsts.STATIS_TYPE_COIN_CHANGE_EVENT) this.coinChangeLog.add([s1, s2, s4], s3);
    if (type === QVConsts.STATIS_TYPE_LEVEL_COMPLETE_EVENT) {
      // The play time is the last value, however many the game has sent before it.
      this.levelCompletetLog.add([s1, s2], values[values.length - 1]);
    }
  }

  /**
   * Passing undefined keeps the default way to write a line while setting the order.
   */
  readonly genPointEventLog = () => this.pointEventLog.lines(undefined, byNumbers);
  readonly getCommonEventLog = () => this.commonEventLog.lines();
  readonly getLevelStartLog = () => this.levelStartLog.lines();
  readonly getVideoPointLog = () => this.videoPointLog.lines();
  readonly getBuyActionLog = () => this.buyActionLog.lines();
  readonly getLevelCompletetLog = () =>
    this.levelCompletetLog.lines((key, count, playTime) => `${key}: ${count}   时长：${playTime}`);
  readonly getCoinChangeLog = () =>
    this.coinChangeLog.lines(
      (key, count, change) => `${key}  次数：${count}   货币数量：${change}`,
    );
}

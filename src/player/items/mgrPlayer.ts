import { getHost } from '@/engine';
import { Manager, qv, Timer, Tools } from '@/framework';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrRecord } from '@/shell/record/mgrRecord';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { mgrWordFilter } from '@/shell/tables/mgrWordFilter';
import { type ItemBox, rollBox } from './itemBox';
import { dailyAmount, maxAmountOf, recover } from './recovery';

declare module '@/framework' {
  interface Messages {
    MSG_ITEM_AMOUNT_CHANGED: { itemId: number; amountDelta: number };
    MSG_PLAYER_NAME_CHANGED: undefined;
    MSG_AVATAR_PARTS_CHANGED: AvatarParts;
    MSG_AVATAR_REFRESHED: AvatarParts;
  }
}

interface AvatarParts {
  bMainPlayerRole?: boolean;
  partIds?: number[];
}

interface PlayerRecord {
  playerName: string;
  items: Record<string, number>;
  lastDailyRefreshTime: number;
  /** By item: when the step began that is recovering now, in epoch seconds. */
  recoverCostTimes: Record<string, number>;
  uid?: string;
  beginGameTime: number;
}

/** How a row of `item_recover_db` gives back what was spent. */
const RECOVERY = { steps: 1, daily: 2 } as const;

const DAY = 86400;
const NAME_TRIES = 1000;

/** Owns everything that the player has as a number: money, energy, counters and parts of the outfit. */
export class mgrPlayer extends Manager {
  static record = freshRecord();
  static curPlayerPartIds: number[] = [];
  /** When recovery last ran: a clock that reads less was set back. */
  private static _lastTime = 0;

  static override onLoad(): void {
    super.onLoad();
    this.loadRecord();
    const refreshParts = this._onMsgAvatarParts;
    this.registerListeners({
      MSG_AVATAR_PARTS_CHANGED: refreshParts,
      MSG_AVATAR_REFRESHED: refreshParts,
    });
    Timer.callLoop(1, () => mgrPlayer._refresh(), true);
  }

  static override loadRecord(): void {
    mgrPlayer.record = { ...freshRecord(), ...mgrRecord.getData<Partial<PlayerRecord>>('player') };
    const { items, beginGameTime } = mgrPlayer.record;
    if (!beginGameTime) {
      mgrPlayer.record.beginGameTime = Tools.time();
      mgrPlayer.saveRecord();
    }
    mgrCfg.forDb_from_item_template_db((id, { defaultAmount }) => {
      items[id] ??= defaultAmount || 0;
    });
    mgrPlayer._refresh();
  }

  static override getRecordShapes(): Record<string, unknown> {
    return { player: { ...freshRecord(), items: { '*': 0 }, recoverCostTimes: { '*': 0 } } };
  }

  static override saveRecord(): void {
    mgrRecord.setData('player', mgrPlayer.record);
  }

  private static _refresh(): void {
    mgrPlayer.refreshDailyData();
    mgrPlayer.refreshRecoverItem();
  }

  // --- items

  static getItemAmount(itemId: number): number {
    return mgrPlayer.record.items[itemId] ?? 0;
  }

  /** @param reason as `item_change_point_event_db` describes it; any other one is left out of statistics */
  static addItemAmount(itemId: number, delta: number, reason: string): void {
    if (isMissing(itemId) || isMissing(delta)) {
      warn('警告] mgrPlayer.addItemAmount arg is wrong!', itemId, delta);
      return;
    }
    if (delta > 0 && !mgrCfg.get_from_item_template_db(itemId)) {
      warn('警告] mgrPlayer.addItemAmount itemId 不存在! itemId: ', itemId);
      return;
    }
    mgrPlayer._setItemAmount(itemId, mgrPlayer.getItemAmount(itemId) + delta);
    const pointEventId = pointEventOf(reason);
    if (pointEventId) mgrSdk.statisOnAddItemAmount(itemId, delta, pointEventId);
  }

  static _setItemAmount(itemId: number, amount: number): void {
    if (isMissing(itemId) || isMissing(amount)) {
      warn('警告] mgrPlayer.setItemAmount arg is wrong!', itemId, amount);
      return;
    }
    const amountDelta = amount - mgrPlayer.getItemAmount(itemId);
    if (!amountDelta) return;
    mgrPlayer.record.items[itemId] = Math.max(amount, 0);
    this.sendMsg('MSG_ITEM_AMOUNT_CHANGED', { itemId, amountDelta });
    mgrPlayer.saveRecord();
  }

  /** No table of this edition holds boxes; who brings one along opens it below. */
  static openItemBox(_rewardBoxId: number): [itemId: number, amount: number][] {
    return [];
  }

  /** Rolls what is in a box, as pairs of item and amount. Grants nothing. */
  static openItemBoxByBoxData(box: ItemBox): [itemId: number, amount: number][] {
    return rollBox(box);
  }

  // --- what comes back with time

  /** Seconds until an item grows by itself; 0 when it does not. */
  static getRecoverRemainTime(itemId: number): number {
    const since = mgrPlayer._getRecoverCostTime(itemId);
    const row = mgrCfg.get_from_item_recover_db(itemId);
    return since && row
      ? Tools.clampf(since + row.recoverTime - Tools.time(), 0, row.recoverTime)
      : 0;
  }

  /** Up to where an item grows by itself. It may be had beyond that. */
  static getRecoverMaxAmount(itemId: number): number {
    const row = mgrCfg.get_from_item_recover_db(itemId);
    return row ? maxAmountOf(row, mgrPlayer.getItemAmount) : 0;
  }

  static refreshRecoverItem(): void {
    const now = Tools.time();
    mgrPlayer._followClock(now);
    mgrCfg.forDb_from_item_recover_db((id, row) => {
      if (row.mode !== RECOVERY.steps) return;
      const itemId = Number(id);
      const max = mgrPlayer.getRecoverMaxAmount(itemId);
      const before = mgrPlayer.getItemAmount(itemId);
      const since = mgrPlayer._getRecoverCostTime(itemId);
      const state = recover({ amount: before, since }, row, max, now);
      if (state.since !== since) mgrPlayer._setRecoverCostTime(itemId, state.since);
      mgrPlayer._setItemAmount(itemId, state.amount);
    });
  }

  /** What had recovered when the clock was set back stays recovered. */
  private static _followClock(now: number): void {
    const back = mgrPlayer._lastTime - now;
    mgrPlayer._lastTime = now;
    if (back <= 0) return;
    const { recoverCostTimes } = mgrPlayer.record;
    for (const id of Object.keys(recoverCostTimes))
      if (recoverCostTimes[id]) recoverCostTimes[id] -= back;
    mgrPlayer.saveRecord();
  }

  /** Fills up the counters of a day at the first look after midnight. */
  static refreshDailyData(): void {
    const { lastDailyRefreshTime: last } = mgrPlayer.record;
    const now = Tools.time();
    // A day that lies ahead comes from a clock that was wrong, and must not keep the counters empty until then.
    const bWrongClock = last - now > DAY;
    if (!bWrongClock && (now < last || Tools.isOneDay(last, now))) return;
    mgrPlayer.record.lastDailyRefreshTime = now;
    mgrPlayer.saveRecord();
    if (bWrongClock) return;
    mgrCfg.forDb_from_item_recover_db((id, row) => {
      if (row.mode !== RECOVERY.daily) return;
      const itemId = Number(id);
      mgrPlayer._setItemAmount(itemId, dailyAmount(mgrPlayer.getItemAmount(itemId), row));
    });
  }

  static _getRecoverCostTime(itemId: number): number {
    return mgrPlayer.record.recoverCostTimes[itemId] ?? 0;
  }

  static _setRecoverCostTime(itemId: number, value: number): void {
    mgrPlayer.record.recoverCostTimes[itemId] = value;
    mgrPlayer.saveRecord();
  }

  // --- who the player is

  static getName(): string {
    if (!mgrPlayer.record.playerName) {
      mgrPlayer.record.playerName = mgrPlayer.calcRandomName();
      mgrPlayer.saveRecord();
    }
    return mgrPlayer.record.playerName;
  }

  static setName(name: string): void {
    mgrPlayer.record.playerName = name;
    mgrPlayer.saveRecord();
    this.sendMsg('MSG_PLAYER_NAME_CHANGED');
  }

  static calcRandomName(): string {
    for (let i = 0; i < NAME_TRIES; i++) {
      const name = randomWord('random_name_part1_db') + randomWord('random_name_part2_db');
      if (name && !mgrWordFilter.hasSymbol(name) && mgrWordFilter.checkStr(name)) return name;
    }
    return '';
  }

  static getUid(): string {
    if (!mgrPlayer.record.uid) {
      const moment = qv.formatDate(new Date(Tools.time() * 1000), 'yyyyMMddhhmmss');
      mgrPlayer.record.uid = qv.format('%s%03d', moment, Tools.random(999));
      mgrPlayer.saveRecord();
    }
    return mgrPlayer.record.uid;
  }

  /** The player keeps the id that he has got here, whatever the channel calls him. */
  static setUid(_uid: string): void {}

  /** When the player first came, in epoch seconds. */
  static getBeginGameTime(): number {
    return mgrPlayer.record.beginGameTime;
  }

  static getCurPlayerPartIds(): number[] {
    return mgrPlayer.curPlayerPartIds;
  }

  static refreshCurPlayerPartIds(partIds: number[]): void {
    mgrPlayer.curPlayerPartIds = partIds;
    getHost().log('log', 'mgrPlayer.refreshCurPlayerPartIds', partIds);
  }

  private static _onMsgAvatarParts({ bMainPlayerRole, partIds }: AvatarParts): void {
    if (bMainPlayerRole && partIds) mgrPlayer.refreshCurPlayerPartIds(partIds);
  }
}

function freshRecord(): PlayerRecord {
  return {
    playerName: '',
    items: {},
    lastDailyRefreshTime: 0,
    recoverCostTimes: {},
    beginGameTime: 0,
  };
}

const isMissing = (value: number | null | undefined) =>
  value === undefined || value === null || Number.isNaN(value);

const warn = (...parts: unknown[]) => getHost().log('warn', ...parts);

function pointEventOf(reason: string): string | null {
  let found: string | null = null;
  mgrCfg.forDb_from_item_change_point_event_db((_id, { desc, pointEventId }) => {
    if (desc === reason && pointEventId) found = pointEventId;
    return found !== null;
  });
  return found;
}

const randomWord = (table: 'random_name_part1_db' | 'random_name_part2_db') =>
  Tools.randomArr(mgrCfg.getDb(table) as { word: string }[] | null)?.word ?? '';

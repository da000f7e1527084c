/*
 * Turns the raw tables into keyed records and answers lookups and walks over them. `init`
 * registers the loader; once the raw data is loaded, `processDb` parses each table listed in
 * `TABLE_KEYS` into the shared `allDbs` and then reshapes three of them. Before that, lookups give
 * null. The typed functions for each table are made at the end from the same list and attached to
 * the class, so a new table needs its keying and its row type, but no accessor written by hand.
 */
import loadTables from 'virtual:tables';
import { assets, getHost } from '@/engine';
import { Const, Manager, qv, Tools } from '@/framework';
import { numberOrText, OPERATOR_HANDLERS } from './aluOperators';
import { CfgParser, type RawTable } from './CfgParser';
import { TABLE_KEYS, type TableName } from './tableKeys';
import type { AluCondition, TableRows } from './tableRows';

type Key = number | string;
type Mode<T extends TableName> = (typeof TABLE_KEYS)[T][0];
type Row<T extends TableName> = TableRows[T];

/** What one key leads to, by the table's mode. */
type Entry<T extends TableName> = {
  m: Row<T>;
  /**
   * The key is the row's place in the table, counted from 0.
   */
  a: Row<T>;
  ma: Row<T>[];
  mm: Record<string, Row<T>>;
  mma: Record<string, Row<T>[]>;
}[Mode<T>];

/** What two keys lead to, in tables that have two. */
type InnerEntry<T extends TableName> = {
  mm: Row<T>;
  mma: Row<T>[];
  /**
   * Modes with one level of keys: `never` leaves null as the only typed result of a second key.
   */
  m: never;
  a: never;
  ma: never;
}[Mode<T>];

interface Getter<T extends TableName> {
  (key1: Key): Entry<T> | null;
  (key1: Key, key2: Key): InnerEntry<T> | null;
}

/** Ends the walk by answering true. */
type Visitor<T extends TableName> = (key: string, value: Entry<T>) => unknown;

/** For every table a lookup, `get_from_stage_db(5)`, and a walk, `forDb_from_stage_db((id, row) => …)`. */
type Accessors = {
  [T in TableName as `get_from_${T}`]: Getter<T>;
} & {
  [T in TableName as `forDb_from_${T}`]: (visitor: Visitor<T>) => void;
};

type Db = Record<string, unknown> | unknown[];

/** The configuration tables: read once while the game loads, looked up by everybody. */
class CfgManager extends Manager {
  static readonly MERGE_FORM = 'cfg/mergeForm';
  /** Without a prototype, whose names would pass for tables. */
  static allDbs: Partial<Record<TableName, Db>> = Object.create(null);

  static override init(): void {
    super.init();
    assets.register('json', (path) => (path === CfgManager.MERGE_FORM ? loadTables : null));
  }

  /** What has to be loaded before `processDb`. */
  static getLoadUrls(): string[] {
    return [CfgManager.MERGE_FORM];
  }

  static processDb(): void {
    const url = CfgManager.MERGE_FORM;
    const raw = assets.peek(url, 'json') as Record<string, RawTable> | null;
    if (!raw) {
      warn(`mgrCfg processDb error, data is null, url:${url}`);
      return;
    }
    for (const [name, keying] of Object.entries(TABLE_KEYS)) {
      if (!raw[name]) {
        warn(`mgrCfg processDb error, data is null, url:${name}`);
        continue;
      }
      // The parser answers null instead of throwing, so one unreadable table doesn't stop the
      // others.
      const db = CfgParser.parseCfgByJsonObj(name, raw[name], keying);
      if (db) CfgManager.allDbs[name as TableName] = db;
      else warn('警告] 配置表加载失败！', name);
    }
    // Has to wait for the whole loop, because items and parts must both be parsed before they can
    // be merged.
    CfgManager._mergePartsIntoItems();
    CfgManager._processAchievementTargets();
    CfgManager._processAluDb();
  }

  static getDb(table: TableName): Db | null {
    return CfgManager.allDbs[table] ?? null;
  }

  /** What the key path leads to, or null. */
  static get(
    table: string,
    key1: Key,
    key2?: Key | null,
    key3?: Key | null,
    bQuiet = true,
  ): unknown {
    const db = CfgManager.allDbs[table as TableName];
    if (!db) return null;
    let found: unknown = db;
    let path = '';
    for (const [i, key] of [key1, key2, key3].entries()) {
      // Later keys may be left out, but 0 counts as a key: `get('guide_db', 101, 0)` takes two
      // steps, "101" and then "0".
      if (i > 0 && (key === undefined || key === null)) continue;
      path += `, key${i + 1}=[${key}]`;
      // A key beyond the row reads a field: `get('stage_db', 5, 'mapName')` gives "map005". No
      // further key may follow such a plain value, since `Reflect.get` throws for a target that is
      // no object.
      found = Reflect.get(found as object, String(key));
      if (found !== undefined && found !== null) continue;
      if (!bQuiet) warn(`[警告] mgrCfg.get [${table}.csv]中数据未找到${path}`);
      return null;
    }
    return found;
  }

  static quietGet(table: string, key1: Key, key2?: Key, key3?: Key): unknown {
    return CfgManager.get(table, key1, key2, key3);
  }

  /** Whole-number keys come first, rising; the others as they stand in the table. */
  static forDb(table: TableName, visitor: (key: string, value: unknown) => unknown): void {
    Tools.forEachMap(CfgManager.allDbs[table] as Record<string, unknown>, visitor);
  }

  /** Entries sorted by one or more fields; "-order" puts the highest first. */
  static getDbAndSortByField<T extends TableName>(
    table: T,
    fields: string | readonly string[],
  ): Entry<T>[] {
    const entries: object[] = [];
    // Collected in a new array, so sorting leaves the table's own order alone. `void` keeps the
    // length that `push` returns from reaching the walk as an answer.
    CfgManager.forDb(table, (_key, value) => void entries.push(value as object));
    return Tools.sortArrayByField(entries, fields) as Entry<T>[];
  }

  /** Parts of the outfit are items as well. */
  private static _mergePartsIntoItems(): void {
    const items = CfgManager.allDbs.item_template_db as Record<string, object> | undefined;
    if (!items) return;
    mgrCfg.forDb_from_part_db((id, { name, icon, desc, bDefaultOwn }) => {
      // The item that is already there wins, and the part is left out.
      if (items[id]) {
        warn(qv.format('警告！警告！警告！ 部件表中id【% d】在物品表中已被占用！', id));
        return;
      }
      // The walk hands over keys as texts, while the ids of items are numbers.
      items[id] = {
        id: Number(id),
        name,
        icon,
        desc,
        flag: Const.ITEM_FLAG_PART,
        defaultAmount: bDefaultOwn ? 1 : 0,
        sellItemId: 0,
        sellItemAmount: 0,
        buySource: 1,
      };
    });
  }

  private static _processAchievementTargets(): void {
    mgrCfg.forDb_from_achievement_target_db((_id, row) => {
      row.cmdHash = new Set(row.cmds);
    });
  }

  /** Gathers the numbered columns of each condition. */
  private static _processAluDb(): void {
    const conditions: Record<string, unknown> = {};
    // Walked without the typed accessor, because the rows still have their flat columns here and
    // `TableRows` describes the finished shape.
    CfgManager.forDb('alu_db', (id, value) => {
      const row = value as Record<string, string | boolean>;
      // An empty key cell drops its group and the rest keep their order: with `key_1` and `key_3`
      // filled, two conditions remain.
      const groups = [1, 2, 3, 4, 5].filter((i) => row[`key_${i}`]).map((i) => groupOf(row, i));
      conditions[id] = { id: row.id, name: row.name, conditions: groups.filter(isReadable) };
    });
    CfgManager.allDbs.alu_db = conditions;
  }
}

/**
 * The value goes through the same `numberOrText` as the checked data. "==" compares with `===`, so
 * both sides must become numbers or texts by one rule.
 */
const groupOf = (row: Record<string, string | boolean>, index: number): AluCondition => ({
  bLogicOr: row[`logic_or_${index}`] === true,
  key: String(row[`key_${index}`]),
  operator: String(row[`operator_${index}`]),
  value: numberOrText(String(row[`value_${index}`])),
});

/**
 * Drops a comparison while loading, so that `mgrAlu.check` doesn't meet it on each call.
 */
function isReadable({ operator }: AluCondition): boolean {
  if (OPERATOR_HANDLERS[operator]) return true;
  warn(qv.format('逻辑运算符配置【alu_db】中 sysmbol未找到：%s', operator));
  return false;
}

const warn = (...parts: unknown[]) => getHost().log('warn', ...parts);

function accessors(): Accessors {
  const made: Record<string, unknown> = {};
  for (const table of Object.keys(TABLE_KEYS) as TableName[]) {
    made[`get_from_${table}`] = (key1: Key, key2?: Key) => CfgManager.get(table, key1, key2);
    made[`forDb_from_${table}`] = (visitor: (key: string, value: unknown) => unknown) =>
      CfgManager.forDb(table, visitor);
  }
  // The names are put together at run time, where the compiler can't follow them, hence the cast.
  return made as Accessors;
}

/**
 * `Object.assign` returns the class itself, so `mgrCfg` and `CfgManager` are one object with one
 * `allDbs`.
 */
export const mgrCfg = Object.assign(CfgManager, accessors());

/*
 * Checks the tables the way the running program meets them: one headless start loads them, and the
 * tests share the static state of the managers. The keying test stands apart, since it feeds a
 * small hand-made table straight to the parser. Order counts for the conditions: the test about
 * them sets remote values, alters a shared row and reloads everything with a changed `alu_db`.
 * Nothing puts that back, so a test that needs the state after loading belongs before it.
 */
import { beforeAll, expect, test } from 'vitest';
import { startHeadless } from '@/app/headless';
import { assets, type TestHost } from '@/engine';
import { CfgParser, type RawTable } from './CfgParser';
import { mgrAlu } from './mgrAlu';
import { mgrCfg } from './mgrCfg';
import { mgrCop } from './mgrCop';
import { mgrWordFilter } from './mgrWordFilter';
import { TABLE_KEYS, type TableName } from './tableKeys';

let host: TestHost;

beforeAll(async () => {
  host = await startHeadless();
});

test('every table of the game can be read, and no row covers another', () => {
  for (const table of Object.keys(TABLE_KEYS)) {
    expect(mgrCfg.getDb(table as TableName), table).toBeTruthy();
  }
  // Overwritten rows and failed parses don't throw, they are only logged, so the complaints have
  // to be searched for them.
  expect(host.complaints.filter((text) => /CfgParser|配置/.test(text))).toEqual([]);
});

test('rows are found by numbers and by texts, through one key or two', () => {
  expect(mgrCfg.get_from_stage_db(5)).toBe(mgrCfg.get_from_stage_db('5'));
  expect(mgrCfg.get_from_stage_db(5)!.mapName).toBe('map005');
  expect(mgrCfg.get_from_guide_db(101, 0)).toBe(mgrCfg.get_from_guide_db(101)![0]);
  expect(mgrCfg.get_from_alert_router_db(1)![0].routerId).toBe(1);
  expect(mgrCfg.get_from_stage_db(99999)).toBeNull();
  // `allDbs` has no prototype, so "constructor" finds no table.
  expect(mgrCfg.get('constructor', 'name')).toBeNull();
  expect(mgrCfg.getDbAndSortByField('stage_db', '-id')[0].id).toBeGreaterThan(100);
});

test('parts of the outfit are items too', () => {
  expect(mgrCfg.get_from_item_template_db(10001)).toMatchObject({ flag: 2, buySource: 1 });
});

test('cells become values, and rows are keyed by each level of the mode', () => {
  const raw = {
    types: ['S', 'I', 'B', 'O', 'A'],
    fields: ['a', 'b', 'flag', 'record', 'list'],
    values: [
      ['x', '2', 'TRUE', '{"y":1}', '[3]'],
      ['x', '', '', '', ''],
    ],
  };
  const first = { a: 'x', b: 2, flag: true, record: { y: 1 }, list: [3] };
  const second = { a: 'x', b: 0, flag: false, record: {}, list: [] };
  const parse = (...keying: string[]) => CfgParser.parseCfgByJsonObj('t', raw, keying);
  expect(parse('a')).toEqual([first, second]);
  // Both rows have the key x, so the later one replaces the first.
  expect(parse('m', 'a')).toEqual({ x: second });
  expect(parse('mm', 'a', 'b')).toEqual({ x: { 0: second, 2: first } });
  expect(parse('ma', 'a')).toEqual({ x: [first, second] });
  expect(parse('mma', 'a', 'b')).toEqual({ x: { 0: [second], 2: [first] } });
});

test('a condition holds from left to right, and passes over a comparison that nobody can read', () => {
  expect([mgrAlu.check(''), mgrAlu.check('test1'), mgrAlu.check('unknown')]).toEqual([
    true,
    false,
    false,
  ]);
  mgrCop.setRemoteValue('payChannel', 'ctcc');
  // Read as the number 7, so it can be compared by size.
  mgrCop.setRemoteValue('stageProgress', '7关');
  expect(mgrAlu.check('test1')).toBe(true);
  const row = mgrCfg.get_from_alu_db('test1')!;
  const [isPaidBy, hasWon] = row.conditions;
  // With this one passed over, `hasWon` decides alone: 7 satisfies it, and 4 further down doesn't.
  const unreadable = { ...isPaidBy, operator: '=~' };
  row.conditions = [unreadable, hasWon];
  expect(mgrAlu.check('test1')).toBe(true);
  mgrCop.setRemoteValue('stageProgress', 4);
  expect(mgrAlu.check('test1')).toBe(false);

  const tables = assets.peek(mgrCfg.MERGE_FORM, 'json') as Record<string, RawTable>;
  const { types, fields, values } = tables.alu_db;
  // `with` copies the row and leaves the loaded cells alone. The second group loses its operator,
  // so loading keeps only the first.
  const broken = values[0].with(fields.indexOf('operator_2'), '=~');
  tables.alu_db = { types, fields, values: [broken] };
  mgrCfg.processDb();
  expect(mgrCfg.get_from_alu_db('test1')!.conditions).toEqual([isPaidBy]);
});

test('names are decent', () => {
  expect(['蛋蛋7', '小 蛋', '蛋★'].map(mgrWordFilter.hasSymbol)).toEqual([false, true, true]);
  // Gaps are removed before words are compared, and NFKC turns full-width letters into plain ones.
  expect(['爱睡觉的鸡蛋', '管 理 员', 'ＦＵＣＫ'].map(mgrWordFilter.checkStr)).toEqual([
    true,
    false,
    false,
  ]);
});

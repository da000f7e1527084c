/*
 * Checks the shared tools and some `qv` helpers against worked examples: formatting, logic,
 * calendar, chance, sorting, geometry and packing. Tables hold the cases where input and result
 * say enough; the other tests build small scenes or lists. A new test host before each test keeps
 * logged complaints from leaking into the next one.
 */
import { beforeEach, expect, test } from 'vitest';
import { app, Node, Rect, setHost, TestHost } from '@/engine';
import { qv, Tools } from '..';

let host: TestHost;

beforeEach(() => {
  host = new TestHost();
  setHost(host);
  app.reset();
});

// The minus takes up one place of the width, so -7 in three places is -07. A doubled percent sign
// yields one and uses up no argument.
test.each([
  ['%02d', [5], '05'],
  ['%03d', [-7], '-07'],
  ['%d/%d', [3, 10], '3/10'],
  ['% d', [5], ' 5'],
  ['%5d|%-5d|', [-42, -42], '  -42|-42  |'],
  ['%.2f%', [1.256], '1.26%'],
  ['%%s%', ['x'], '%s%'],
  ['%s-%s', ['a', 1], 'a-1'],
  ['100%, %s', ['x'], '100%, x'],
  ['', ['x'], ''],
])('format %j with %j', (template, args, text) => {
  expect(qv.format(template, ...args)).toBe(text);
});

// The calls in this table run while the file loads, before `beforeEach` sets a host, so functions
// that ask the host for something don't belong here.
test.each([
  [Tools.formatTime(125, '%M:%S'), '02:05'],
  [Tools.formatTime(25 * 3600, '%h'), '25'],
  [Tools.formatNumToStr(1999), '1.99k'],
  [Tools.formatNumToStr(1150), '1.15k'],
  [Tools.formatNumToStr(999.96), '999.9'],
  [Tools.formatNumToStr(2.5e9), '2.5km'],
  [
    Tools.formatFullTime(new Date(2026, 0, 9, 8, 5, 3).getTime(), '%y-%M-%d %H:%TM:%S'),
    '2026-01-9 08:05:03',
  ],
  [qv.formatDate(new Date(2026, 0, 9, 8, 5, 3), 'yyyyMMddhhmmss'), '20260109080503'],
])('%s', (text, expected) => {
  expect(text).toBe(expected);
});

// Values without a word between them are joined by "and". The leading "or" gives true because
// evaluation starts from true: true || false.
test.each([
  [[], true],
  [[false], false],
  [[false, 'or', true], true],
  [['not', true, 'and', true], false],
  [['not', 'not', true], true],
  [[true, ['not', [false, 'or', false]]], true],
  [['or', false], true],
])('%j is %s', (expression, truth) => {
  expect(Tools.parseLogicExpressionArray(expression)).toBe(truth);
  expect(host.complaints).toEqual([]);
});

test('days and weeks are those of the local calendar', () => {
  // Months count from 0, so 5 is June.
  const at = (day: number, hour = 0) => new Date(2026, 5, day, hour).getTime() / 1000;
  expect(Tools.isOneDay(at(10, 0), at(10, 23))).toBe(true);
  expect(Tools.isOneDay(at(10, 23), at(11, 0))).toBe(false);
  // The 14th is a Sunday, the 8th its Monday.
  expect(Tools.isOneWeek(at(14, 12), at(8))).toBe(true);
  // Monday's midnight plus 604800 seconds is exactly this moment, and the end is included; an hour
  // later is outside.
  expect(Tools.isOneWeek(at(14, 12), at(15))).toBe(true);
  expect(Tools.isOneWeek(at(14, 12), at(15, 1))).toBe(false);
});

test('chance reaches both ends and nothing beyond, and follows the weights', () => {
  const rolls = (roll: () => number | null) => new Set(Array.from({ length: 300 }, roll));
  expect(rolls(() => Tools.random(1))).toEqual(new Set([1]));
  expect([...rolls(() => Tools.random(3, 5))].sort()).toEqual([3, 4, 5]);
  const list = [
    { id: 1, w: 0 },
    { id: 2, w: '3' },
    { id: 3, w: 1 },
  ];
  // The weights 0, 3 and 1 add up to 4: rolls 1 to 3 pick id 2, roll 4 picks id 3, and weight 0 is
  // out of reach.
  expect([...rolls(() => Tools.calcWheelTarget(list, 'w')!.id)].sort()).toEqual([2, 3]);
  expect(Tools.calcWheelTarget(list, 'chance')).toBeNull();
  // The one complaint comes from the missing field; the 300 picks before it logged nothing.
  expect(host.complaints).toHaveLength(1);
  const cards = [1, 2, 3, 4, 5];
  Tools.shuffle(cards);
  // Sorting again shows that no card was lost or doubled; the shuffled order itself is left open.
  expect(cards.toSorted()).toEqual([1, 2, 3, 4, 5]);
});

test('lists are sorted by several fields, records are walked by number and then by age', () => {
  const rows = [
    { a: 1, b: 1 },
    { a: 1, b: 2 },
    { a: 0, b: 9 },
  ];
  expect(Tools.sortArrayByField(rows, ['a', '-b'])).toEqual([rows[2], rows[1], rows[0]]);
  const keys: string[] = [];
  Tools.forEachMap({ z: 1, 10: 1, gone: null, 2: 1, stop: 1, never: 1 }, (key) => {
    keys.push(key);
    return key === 'stop';
  });
  expect(keys).toEqual(['2', '10', 'z', 'stop']);
});

test('boxes, directions and crossings', () => {
  const parent = app.scene.addChild(new Node());
  parent.setPosition(100, 50);
  parent.scale = 2;
  const node = parent.addChild(new Node());
  node.setContentSize(20, 10);
  node.setAnchorPoint(0, 0.5);
  // The node's own box with its margin is (-1, -6, 22, 12). Doubled by the parent's scale and
  // moved by (100, 50) it becomes (98, 38, 44, 24).
  expect(Tools.calcNodeBoundingBoxToWorld(node, 1)).toEqual(new Rect(98, 38, 44, 24));
  expect(Tools.isWorldLocaInNodeAR(node, { x: 139, y: 41 })).toBe(true);
  expect(Tools.isWorldLocaInNodeAR(node, { x: 99, y: 50 })).toBe(false);
  parent.angle = 45;
  // The box measures 40 by 20 in the world; turned by 45 degrees it spans (40 + 20) * cos 45°.
  expect(Tools.calcNodeBoundingBoxToWorld(node).width).toBeCloseTo(60 * Math.SQRT1_2);

  expect(Tools.angle(0, 0, 0, 10)).toBe(90);
  expect(Tools.angle(0, 0, -10, 0)).toBe(180);
  // The source range may fall: (15 - 20) / (10 - 20) is 0.5, so 50.
  expect(Tools.scaleInRange(15, 20, 10, 0, 100)).toBe(50);
  expect(Tools.scaleInRange(99, 20, 10, 0, 100)).toBe(0);
  const box = new Rect(0, 0, 10, 10);
  // The way from -5 to 15 crosses two edges; the right one is tried after the left and replaces
  // it, hence 10.
  const meets = (from: number, to: number, y = 5) =>
    Tools.getIntersectPointLineWithRect({ x: from, y }, { x: to, y }, box)?.x ?? null;
  // Through it, into it, out of it, within it, past it.
  expect([meets(-5, 15), meets(-10, 5), meets(5, 15), meets(2, 8), meets(-5, 15, 20)]).toEqual([
    10,
    0,
    10,
    2,
    null,
  ]);
});

test('packed texts come back, copies share nothing but functions', () => {
  expect(Tools.decompress(Tools.compress('蛋蛋的门'))).toBe('蛋蛋的门');
  const tasks = { list: [() => {}], deep: { n: 1 } };
  const copy = qv.clone(tasks);
  expect(copy).toEqual(tasks);
  expect(copy.list[0]).toBe(tasks.list[0]);
  expect(copy.deep).not.toBe(tasks.deep);
});

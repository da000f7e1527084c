import { beforeEach, expect, test, vi } from 'vitest';
import { app, input, type Node, setHost, TestHost } from '@/engine';
import {
  type ReuseCell,
  ReuseLayouterHBox,
  ReuseLayouterVBox,
  ReuseLayouterVGrid,
  ReuseList,
  ReusePageView,
  singlePageReuseList,
} from '..';

let host: TestHost;

beforeEach(() => {
  host = new TestHost();
  setHost(host);
  app.reset();
});

const run = (seconds: number) => {
  for (let t = 0; t < seconds; t += 1 / 60) {
    app.tick(1 / 60);
    host.clock.advance(1 / 60);
  }
};

const drag = (from: [number, number], to: [number, number], seconds: number, bLetGo = true) => {
  const steps = Math.ceil(seconds * 60);
  input.touchBegan(1, ...from);
  for (let i = 1; i <= steps; i++) {
    const at = (k: 0 | 1) => from[k] + ((to[k] - from[k]) * i) / steps;
    input.touchMoved(1, at(0), at(1));
    run(1 / 60);
  }
  if (!bLetGo) return;
  input.touchEnded(1, ...to);
  run(1 / 60);
};

function makeList(count = 1000) {
  const created: ReuseCell<number>[] = [];
  const setter = vi.fn<(cell: ReuseCell<number>, data: number) => void>();
  const list = new ReuseList<number>()
    .setLayouter(new ReuseLayouterVBox().setCellSize(200, 50).setGap(10).setPending(5))
    .setCreator((cell) => created.push(cell))
    .setSetter(setter);
  app.scene.addChild(list).setPosition(300, 300);
  list.setContentSize(200, 300);
  list.setDatas(Array.from({ length: count }, (_, i) => i * 10));
  return { list, created, setter };
}

const shown = (list: ReuseList<number>) =>
  list.cells.map((cell) => cell.data / 10).sort((a, b) => a - b);

test('layouters place cells and size their content', () => {
  const row = new ReuseLayouterHBox().setCellSize(100, 60).setGap(10).setPending(5);
  row.setListSize({ width: 300, height: 80 });
  expect([0, 1, 2].map((i) => row.getPos(i))).toEqual([
    { x: 55, y: -40 },
    { x: 165, y: -40 },
    { x: 275, y: -40 },
  ]);
  expect(row.getContainerSize(3)).toEqual({ width: 330, height: 80 });
  const grid = new ReuseLayouterVGrid().setCellSize(120, 150).setCols(4).setGap(10, 10);
  grid.setPending(5).setListSize({ width: 540, height: 400 });
  expect(grid.getPos(5)).toEqual({ x: 205, y: -240 });
  expect(grid.getContainerSize(6)).toEqual({ width: 540, height: 320 });
});

test('a long list scrolls with no more cells than are seen', () => {
  const { list, created, setter } = makeList();
  expect(shown(list)).toEqual([0, 1, 2, 3, 4]);
  expect(setter).toHaveBeenCalledTimes(5);
  drag([300, 200], [300, 400], 0.1);
  run(3);
  const [first] = shown(list);
  expect(first).toBeGreaterThan(3);
  list.scrollToIndex(500, { y: 20 }, 0.3);
  run(1);
  expect(shown(list)).toEqual([500, 501, 502, 503, 504, 505]);
  list.scrollToIndex(999);
  run(1);
  expect(shown(list)).toEqual([995, 996, 997, 998, 999]);
  expect(created.length).toBeLessThanOrEqual(7);
});

test('new entries keep the cells, fewer ones free them, none are borne', () => {
  const { list, created, setter } = makeList();
  list.scrollToIndex(900, undefined, 0);
  setter.mockClear();
  list.setDatas([10, 20, 30]);
  expect(shown(list)).toEqual([1, 2, 3]);
  list.setDatas([]);
  expect(list.cells).toEqual([]);
  // A list that is shorter than its view stays where it is.
  list.setDatas([10, 20]);
  list.scrollToIndex(1);
  run(0.5);
  expect(list.nodeContainer.position).toEqual({ x: -100, y: 150 });
  expect(created.length).toBeLessThanOrEqual(7);
  setter.mockClear();
  list.refreshActiveCells();
  expect(setter).toHaveBeenCalledTimes(2);
});

test.each([
  ['glides', (list: ReuseList<number>) => list.scrollToIndex(900)],
  ['is held', () => drag([300, 200], [300, 400], 0.1, false)],
])('a list that gets shorter while it %s shows its last entries', (_how, scroll) => {
  const { list } = makeList();
  list.scrollToIndex(800, undefined, 0);
  scroll(list);
  run(0.1);
  list.setDatas(list.datas.slice(0, 20));
  for (let i = 0; i < 60; i++) {
    run(1 / 60);
    expect(shown(list).at(-1)).toBe(19);
    expect(shown(list).length).toBeGreaterThan(4);
  }
});

test('cells that are filled one by one get the last entry only, and none is forgotten', () => {
  const { list, setter } = makeList(0);
  list.setAsyncSetterEnabled(true);
  list.setDatas([1, 2, 3]);
  list.setDatas([4, 5, 6]);
  run(1 / 60);
  expect(setter.mock.calls.map(([, data]) => data)).toEqual([4]);
  expect(list.cells.filter((cell) => cell.active)).toHaveLength(1);
  run(0.2);
  expect(setter.mock.calls.map(([, data]) => data)).toEqual([4, 5, 6]);
  expect(list.cells.every((cell) => cell.active)).toBe(true);
});

test('pages slide, wrap around and turn by a swipe', () => {
  const texts = new Map<Node, string>();
  const moved = vi.fn();
  const pager = app.scene.addChild(new singlePageReuseList<string>());
  pager.setSettor((page, text) => texts.set(page, text)).setMoveCallFn(moved);
  pager.setDatas(['a', 'b', 'c']);
  const places = () => Object.fromEntries([...texts].map(([page, text]) => [text, page.x]));
  pager.moveToPage(0);
  expect(places()).toEqual({ a: 0 });
  pager.moveToPage(2);
  expect(places()).toEqual({ a: 0, c: 1152 });
  run(0.5);
  expect(places()).toEqual({ a: -1152, c: 0 });
  pager.setLoop(true).moveToPage(4);
  run(0.5);
  expect(places()).toEqual({ c: -1152, b: 0 });
  expect(moved).toHaveBeenCalledTimes(3);

  pager.setTouchEnable(true).setContentSize(400, 300);
  pager.setPosition(300, 300);
  drag([400, 300], [250, 300], 0.1);
  expect(pager.getCurIndex()).toBe(5);
});

test('a page view comes to rest with a cell in its middle; a quick swipe turns one page', () => {
  const view = app.scene.addChild(new ReusePageView<number>());
  const closeness: Record<number, number> = {};
  view.setLayouter(new ReuseLayouterHBox().setCellSize(200, 100).setPending(50));
  view.setOnCellMovedListener((cell, near) => (closeness[cell.data] = near));
  view.setContentSize(300, 100);
  view.setPosition(300, 300);
  view.setDatas([0, 1, 2, 3]);
  drag([380, 300], [260, 300], 1.5);
  run(1);
  expect(view.calcNearestIndex()).toBe(1);
  expect(closeness[1]).toBeCloseTo(1);
  drag([340, 300], [280, 300], 0.08);
  run(1);
  expect(view.calcNearestIndex()).toBe(2);
  expect(view.getCellByDataIndex(2)!.x).toBeCloseTo(view.getListCenterInScrollX());
});

/*
 * Drives both grid editors through their own buttons, boxes and drags, and looks at what is sent
 * to be saved, what the running game then reads and what stays on the screen. Each test opens an
 * editor anew through open, which adds ways to find a cell and to paint along a row.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { openForTest } from '@/dev/workshop/kit/openForTest';
import { Sprite } from '@/engine';
import { currentScene } from '@/play/openStage';
import { mgrDebug } from '@/shell/debug/mgrDebug';
import { getMapData, shapeOf } from '@/stages/puzzle/puzzleData';
import boards from '../../../../resources/cfg/data/map_grid.json';
import type { GridEditor } from './GridEditor';

async function open(name = 'vEditorMapGrid') {
  const desk = await openForTest<GridEditor>(name);
  const cell = (row: number, column: number) =>
    desk.scene.nodeGrids.find(({ xy }) => xy[0] === row && xy[1] === column)!;
  // The hands work in the scene's own space, so the world positions of the cells are converted
  // first.
  const paint = (row: number, from: number, to: number) =>
    desk.hands.draw(
      [from, to].map((column) => desk.scene.convertToNodeSpaceAR(cell(row, column).worldPosition)),
    );
  return { ...desk, cell, paint };
}

// Otherwise the DEV that the last test stubs would stay false for whatever runs after it.
afterEach(() => vi.unstubAllEnvs());

test('a painted board is saved lowest row first, beside the others, and played at once', async () => {
  const { scene, hands, host, press, cell, paint, saved } = await open();
  await press('地图-1');
  await paint(0, 0, 3);
  hands.press('ctrl');
  await paint(0, 1, 2);
  hands.release('ctrl');
  // A tap without a move paints nothing, so this cell must not turn up in the saved board.
  await hands.tap(scene.convertToNodeSpaceAR(cell(5, 6).worldPosition));
  await press('保存并退出', 2);
  // The drag fills columns 0 to 3 and the one with Ctrl clears 1 and 2, which leaves 0 and 3.
  const board = boards[1].with(0, [1, 0, 0, 1, 0, 0, 0]);
  expect(saved).toEqual([JSON.stringify({ ...boards, 1: board })]);
  expect(getMapData(1)).toEqual(board);
  expect(currentScene()?.name).toBe('vHubScene');
  expect(host.complaints).toEqual([]);
});

test('a new size builds on the last save, whatever is typed', async () => {
  const { scene, press, type, cell, paint } = await open();
  await press('地图-1');
  await paint(0, 0, 1);
  await press('保存数据');
  await paint(1, 0, 1);
  // The board has six rows. 99999 is cut to 20 columns, which makes 120 cells, -3 becomes 0 and
  // 2.5 is rounded down.
  for (const [text, columns] of Object.entries({ 99999: 20, '-3': 0, '2.5': 2, x: 2 })) {
    type(scene.nodeInputWidth, text);
    expect(scene.nodeGrids.length, text).toBe(6 * columns);
  }
  // Row 0 was saved and comes back after the cells were rebuilt; row 1 was painted later and is
  // lost.
  expect([cell(0, 0).state, cell(1, 0).state]).toEqual([1, 0]);
});

test('a shape lies beneath its picture, and can be cleared once it is chosen', async () => {
  const { scene, host, press, saved } = await open('vEditorTextureGrid');
  // Nothing is chosen yet, so there is no key to save under.
  await press('保存数据');
  expect(saved).toEqual([]);
  for (const item of ['物件-5', '物件-8']) await press(item);
  expect(scene.nodeGrids).toHaveLength(12);
  expect(scene.find('picture')?.getComponent(Sprite)).toBeTruthy();
  await press('清除数据');
  // The shape of 8 is empty, while that of 9 keeps its two rows.
  expect([shapeOf(8), shapeOf(9).length]).toEqual([[], 2]);
  expect(host.complaints).toEqual([]);
});

test('a board that could not be read is not saved over with the one before', async () => {
  const { host, press, saved } = await open();
  await press('地图-1');
  const { answer } = host.http;
  host.http.answer = () => null;
  await press('地图-2');
  // The server answers again, so only the missing key can keep the save from being written.
  host.http.answer = answer;
  await press('保存数据');
  expect(saved).toEqual([]);
});

// Once the server refuses, and once its answer is JSON that breaks off.
test.each([
  [{ status: 400, text: 'broken data' }, '保存失败：broken data'],
  [{ status: 200, text: '{"1": [' }, '保存失败：文件已损坏'],
])('a save that fails says so, and the work stays on the screen', async (answer, tip) => {
  const { scene, host, press, reads, pass } = await open();
  await press('地图-1');
  host.http.answer = () => answer;
  await press('保存并退出');
  expect(reads(tip)).toBe(true);
  await pass(2);
  expect(scene.isValid).toBe(true);
  // The running game must not get a board that was never stored.
  expect(mgrDebug.tempMapGridData).toBeUndefined();
});

test('a built game asks no server', async () => {
  const { host, press, reads } = await open();
  // Stubbed only after the editor is open, so that just the two presses meet a built game.
  vi.stubEnv('DEV', false);
  for (const button of ['地图-1', '保存数据']) {
    await press(button);
    expect(reads('请在模拟器下编辑！！！')).toBe(true);
  }
  expect(host.http.requests).toEqual([]);
});

/*
 * Works the point editor through its buttons and touches, then compares its records with the
 * shipped maps. The first test follows one map through all three modes to a save; the others cover
 * changing maps and the messages of the menu.
 */
import { expect, test } from 'vitest';
import { openForTest } from '@/dev/workshop/kit/openForTest';
import { currentScene } from '@/play/openStage';
import { mgrDebug, type PointRecord } from '@/shell/debug/mgrDebug';
import shipped from '../../../../resources/cfg/data/map_pointLine_start.json';
import type { vEditorMapForPointLine } from './vEditorMapForPointLine';

/**
 * A copy from before the tests, to show later whether editing has written into the imported data.
 */
const maps = structuredClone(shipped);
const placeOf = ({ startPosX, startPosY }: PointRecord) => `${startPosX},${startPosY}`;

async function open() {
  const desk = await openForTest<vEditorMapForPointLine>('vEditorMapForPointLine');
  const tapPoints = async (...ids: number[]) => {
    for (const id of ids) await desk.hands.tap(`point${id}`);
  };
  return { ...desk, tapPoints };
}

test('points are made, linked, swapped, locked and dragged; only a save reaches the game', async () => {
  const { scene, hands, host, press, type, tapPoints, saved } = await open();
  type(scene.nodeinput.node, '1');
  await press('创建节点');
  // The second tap on 4 leaves it selected, so 0 links 4 to 0. The pair 4, 0 repeats that link
  // without effect, and 0, 4 adds the way back.
  await tapPoints(4, 4, 0, 4, 0, 0, 4);
  await press('编辑');
  // Swapping 0 with itself changes nothing, then 1 and 2 trade places.
  await tapPoints(0, 0, 1, 2);
  await press('调试模式');
  // Point 3 is locked and unlocked again, so only 4 stays locked.
  await tapPoints(3, 4, 3);
  await press('上锁模式');
  const finger = await hands.touch('point4');
  // The board is scaled by 0.75, so 75 on the screen are 100 in the record.
  await finger.moveBy(75, 0);
  await finger.lift();
  expect(shipped).toEqual(maps);

  await press('保存地图');
  const [a, b, c, d] = maps[1];
  const map = [
    { ...a, allTargetPointId: [...a.allTargetPointId, 4] },
    { ...b, startPosX: c.startPosX, startPosY: c.startPosY },
    { ...c, startPosX: b.startPosX, startPosY: b.startPosY },
    d,
    { pointId: 4, startPosX: 100, startPosY: 0, locked: 1, allTargetPointId: [0] },
  ];
  expect(JSON.parse(saved[0])).toEqual({ ...maps, 1: map });
  await press('随机位置');
  expect(scene.gameData.map(placeOf)).not.toEqual(map.map(placeOf));
  // Sorted, the places are the same as before: shuffling makes no new ones.
  expect(scene.gameData.map(placeOf).sort()).toEqual(map.map(placeOf).sort());
  // The shuffle came after the save, so what was saved must not share records with the sheet.
  expect(mgrDebug.tempPointLineData_Start?.[1]).toEqual(map);
  expect(host.complaints).toEqual([]);
});

test('the list offers maps, not stages, and a selection ends with its map', async () => {
  const { scene, press, reads, tapPoints } = await open();
  await tapPoints(3);
  await press('地图-16');
  expect(reads('当前关卡：16')).toBe(true);
  // Had the selection of 3 outlived its map, this tap would add a link.
  await tapPoints(0);
  expect(scene.gameData).toEqual(maps[16]);

  // An empty object still goes before the loaded file, so map 2 has no data.
  mgrDebug.tempPointLineData_Start = {};
  await press('地图-2');
  expect(reads('暂无数据！！')).toBe(true);
  expect(scene.nodePoints.children).toEqual([]);
});

test('the other buttons answer', async () => {
  const { scene, press, reads } = await open();
  // The order matters: the answer about obstacles changes once the map is cleared, and "创建节点" with
  // an empty field adds no point.
  for (const [button, answer] of [
    ['创建障碍', '暂未开发！！！'],
    ['清空', '清空'],
    ['创建节点', '创建节点'],
    ['创建障碍', '请先创建地图！！！'],
    ['随机位置', '没有节点，请先创建！'],
  ]) {
    await press(button, 0.8);
    expect(reads(answer), button).toBe(true);
  }
  expect(scene.gameData).toEqual([]);
  await press('显示');
  expect(reads('退出')).toBe(false);
  await press('显示');
  expect(reads('隐藏')).toBe(true);
  await press('退出', 2);
  expect(currentScene()?.name).toBe('vHubScene');
});

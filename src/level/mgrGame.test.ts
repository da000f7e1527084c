import { beforeEach, expect, test, vi } from 'vitest';
import { startHeadless } from '@/app/headless';
import { Node } from '@/engine';
import { Const } from '@/framework';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { mgrCop } from '@/shell/tables/mgrCop';
import { mgrTip } from '@/shell/tips/mgrTip';
import { mgrGame } from './mgrGame';

let host: Awaited<ReturnType<typeof startHeadless>>;

beforeEach(async () => {
  host = await startHeadless();
  vi.restoreAllMocks();
});

test('who lies under whom', () => {
  const box = (x: number, y: number) => {
    const node = new Node();
    node.setContentSize(100, 50);
    node.setPosition(x, y);
    return node;
  };
  const upper = box(0, 100);
  const cases: [x: number, y: number, under: boolean][] = [
    [0, 50, true],
    [0, 59, true],
    [0, 60, false],
    [99, 50, true],
    [100, 50, false],
    [-100, 50, false],
  ];
  for (const [x, y, under] of cases) {
    expect([x, y, mgrGame.isAtBottom(upper, box(x, y))]).toEqual([x, y, under]);
  }
});

test('an attempt costs one energy, and none for a day after two videos', () => {
  let energy = 1;
  vi.spyOn(mgrPlayer, 'getItemAmount').mockImplementation(() => energy);
  vi.spyOn(mgrPlayer, 'addItemAmount').mockImplementation((id, change) => {
    if (id === Const.ITEM_ID_ENERGY) energy += change;
  });
  const tip = vi.spyOn(mgrTip, 'showMsgTip').mockImplementation(() => {});
  expect([mgrGame.tryTakeOffEnergy(), mgrGame.tryTakeOffEnergy()]).toEqual([true, false]);
  expect(tip).toHaveBeenCalledWith('体力不足');

  mgrCop.remoteCop = { b_open_energy_limitless: '1' };
  const video = { adEventId: 'video_vEnergyLimitlessDialog' };
  mgrGame.onMsgAdEventSuccessd(video);
  expect(mgrGame.tryTakeOffEnergy()).toBe(false);
  mgrGame.onMsgAdEventSuccessd(video);
  expect([mgrGame.tryTakeOffEnergy(), energy]).toEqual([true, 0]);
  // The clock was a month ahead during the videos: a day remains a day.
  mgrGame._EnergyLimitlessBeginTime += 30 * 86400;
  host.clock.advance(1);
  mgrGame._EnergyLimitlessBeginTime -= 86400 - 3;
  host.clock.advance(2);
  expect(mgrGame.isEnergyLimitless()).toBe(true);
  host.clock.advance(2);
  expect(mgrGame.isEnergyLimitless()).toBe(false);
  mgrCop.remoteCop = {};
});

test('the last three footprints of restarts are kept', () => {
  mgrGame.resetMap025Arr();
  for (const x of [1, 2, 3, 4]) mgrGame.addMap025Arr({ x, y: 0 });
  expect(mgrGame.getMap025Arr().map(({ x }) => x)).toEqual([2, 3, 4]);
  mgrGame.deleteMap025Arr(0);
  expect(mgrGame.getMap025Arr()[2]).toEqual({ x: 0, y: 1000 });
});

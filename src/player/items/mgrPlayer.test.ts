/*
 * Checks how the player's amounts change with time, over restarts and under clocks that jump.
 * `mgrPlayer` is static, so each test first starts a headless game, which loads the record anew. A
 * later visit is a new host with the old one's storage and a shifted clock.
 */
import { expect, test } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { TestHost } from '@/engine';
import { Const, Tools } from '@/framework';
import { mgrRecord } from '@/shell/record/mgrRecord';
import { mgrPlayer } from './mgrPlayer';

const { ITEM_ID_ENERGY: ENERGY, ITEM_ID_SHARE_COUNT: SHARES } = Const;
const HOUR = 3600;
const energy = () => mgrPlayer.getItemAmount(ENERGY);

/** The game is closed and opened again, so many seconds later by the machine's clock. */
async function comeBackAfter(host: TestHost, seconds: number): Promise<TestHost> {
  // Must come before the copying below, so that the storage holds the latest amounts.
  mgrRecord.forceRecord();
  const next = new TestHost();
  // The new clock has its own start, so it is moved by the difference; negative seconds lead into
  // the past.
  next.clock.advance(host.clock.now() + seconds - next.clock.now());
  for (const [key, text] of host.storage.texts) next.storage.set(key, text);
  return startHeadless(next);
}

test('energy comes back step by step, also while the game is closed, and stops when it is full', async () => {
  let host = await startHeadless();
  expect([energy(), mgrPlayer.getRecoverMaxAmount(ENERGY)]).toEqual([20, 20]);
  mgrPlayer.addItemAmount(ENERGY, -10, '');
  await play(host, 2);
  expect(mgrPlayer.getRecoverRemainTime(ENERGY)).toBeGreaterThan(177);
  expect(mgrPlayer.getRecoverRemainTime(ENERGY)).toBeLessThan(180);
  // Some 402 seconds have passed since the spending: two steps of about 180 seconds are done, and
  // 10 becomes 12.
  host = await comeBackAfter(host, 400);
  expect(energy()).toBe(12);
  host = await comeBackAfter(host, 100 * HOUR);
  expect([energy(), mgrPlayer.getRecoverRemainTime(ENERGY)]).toEqual([20, 0]);

  // Gifts may exceed the maximum of 20, and recovery must not cut them back.
  mgrPlayer.addItemAmount(ENERGY, 7, '视频补充体力');
  await comeBackAfter(host, HOUR);
  expect(energy()).toBe(27);
});

test('a clock that is set back gives no energy and takes none', async () => {
  let host = await startHeadless();
  mgrPlayer.addItemAmount(ENERGY, -10, '');
  host.clock.advance(102);
  const remaining = mgrPlayer.getRecoverRemainTime(ENERGY);
  Tools._setDebugTime(host.clock.now() - 5 * HOUR);
  host.clock.advance(1);
  // The start of the step moves back as far as the clock did, so the remaining time hardly
  // changes.
  expect(mgrPlayer.getRecoverRemainTime(ENERGY)).toBeCloseTo(remaining, 0);
  expect(energy()).toBe(10);
  Tools._setDebugTime(null);

  host = await comeBackAfter(host, -48 * HOUR);
  expect(energy()).toBeLessThanOrEqual(11);
  // One second more than a step, so at least one point must have come.
  host.clock.advance(181);
  expect(energy()).toBeGreaterThanOrEqual(11);
});

test('the counters of a day fill up once after midnight', async () => {
  let host = await startHeadless();
  mgrPlayer.addItemAmount(SHARES, -3, '');
  host = await comeBackAfter(host, 24 * HOUR);
  expect(mgrPlayer.getItemAmount(SHARES)).toBe(3);
  mgrPlayer.addItemAmount(SHARES, -2, '');
  // A day before the last fill must not fill the counter again: 3 - 2 stays 1.
  await comeBackAfter(host, -24 * HOUR);
  expect(mgrPlayer.getItemAmount(SHARES)).toBe(1);
});

test('changes are announced, never go below nothing, and need an item that exists', async () => {
  const host = await startHeadless();
  const heard: object[] = [];
  mgrPlayer.registerListeners({ MSG_ITEM_AMOUNT_CHANGED: (change) => void heard.push(change) });
  mgrPlayer.addItemAmount(ENERGY, -25, '');
  expect(energy()).toBe(0);
  mgrPlayer.addItemAmount(123456, 1, '');
  expect(mgrPlayer.getItemAmount(123456)).toBe(0);
  // The message carries the delta asked for, -25, though only 20 were there to lose. The unknown
  // item is refused before any message is sent.
  expect(heard).toEqual([{ itemId: ENERGY, amountDelta: -25 }]);
  expect(host.complaints.join()).toContain('不存在');
});

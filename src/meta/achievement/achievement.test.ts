import { expect, test, vi } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { app } from '@/engine';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { mgrAchievement } from './mgrAchievement';
import { AchievementState } from './sAchievement';

const { unlocked, finished, received } = AchievementState;

test('an achievement is finished once, is listed before those to come, and stays so', async () => {
  const host = await startHeadless();
  const db = mgrCfg.getDb('achievement_db') as Record<string, object>;
  const collect = { ...db[2], category: 1, subCategory: 3, targetType: 21 };
  const cards = (id: number, ...itemIds: number[]) => ({ ...collect, id, customData: { itemIds } });
  Object.assign(db, { 31: cards(31, 10001, 10002), 32: cards(32, 10003), 33: cards(33, 10004) });
  mgrAchievement.loadRecord();
  const changed = vi.fn();
  app.events.on('MSG_ACHIEVEMENT_STATE_CHANGED', changed);

  for (const id of [10001, 10002, 10002]) mgrPlayer.addItemAmount(id, 1, '');
  await play(host, 2.5);
  expect(changed.mock.calls).toEqual([[{ achievementId: 31, state: finished }]]);
  expect(mgrAchievement.getTaskAchievements().map(({ id }) => id)).toEqual([31]);
  expect(mgrAchievement.getAchievementLevel(32)).toEqual([2, 3]);

  mgrAchievement.getAchievement(31)!.setState(received);
  expect(mgrAchievement.getShowAchievementsByCategory(1).map(({ id }) => id)).toEqual([32]);
  mgrAchievement.saveRecord();
  mgrAchievement.loadRecord();
  const states = [31, 32].map((id) => mgrAchievement.getAchievement(id)?.state);
  expect(states).toEqual([received, unlocked]);
});

/*
 * Starts the game repeatedly on stored texts to see which record wins when tabs compete or a text
 * is damaged. `launch` begins a run on given texts, `leftAfter` plays one and returns what it has
 * stored, and `outrunTab` uses both to leave a running game with old progress over a newer record.
 * Each launch resets the shared managers, so they speak for the latest host alone.
 */
import { expect, test } from 'vitest';
import { AppEvent, app, TestHost } from '@/engine';
import { GameModel } from '@/framework';
import { mgrStage } from '@/player/progress/mgrStage';
import { mgrStageIWanner } from '@/player/progress/mgrStageIWanner';
import { mgrStagePFinder } from '@/player/progress/mgrStagePFinder';
import { mgrRecord } from '@/shell/record/mgrRecord';
import { mgrSound } from '@/shell/sound/mgrSound';
import { play, startHeadless } from './headless';

/*
 * The record with all its owners.
 */

const KEY = 'record_game0';
/**
 * In seconds, like the host's clock.
 */
const DAY = 86400;

const stored = (host: TestHost, key = KEY) => JSON.parse(host.storage.get(key)!);

/** A new start of the program on a machine that keeps these texts. */
function launch(texts: Iterable<[string, string]> = []): Promise<TestHost> {
  const host = new TestHost();
  // Copied one by one into a new host, so a run never writes into the storage of the one before.
  for (const [key, text] of texts) host.storage.set(key, text);
  return startHeadless(host);
}

/** What is stored after a player has won so many stages and left. */
async function leftAfter(stages: number, texts?: Iterable<[string, string]>) {
  const host = await launch(texts);
  // Winning n stages leaves the player at stage n + 1: two wins store stage 3, twenty store stage
  // 21.
  for (let stageId = 1; stageId <= stages; stageId++) mgrStage.passStage(stageId);
  // No frame is played between this and the return, so a save put off to a later frame would be
  // missed.
  app.events.emit(AppEvent.hidden);
  return host.storage.texts;
}

/** A tab that has read the record at stage 3, while another one has gone on to stage 21. */
async function outrunTab(before = () => {}): Promise<{ host: TestHost; newer: string }> {
  const early = await leftAfter(2);
  // The newer record grows out of the early one, as with two tabs on one machine.
  const newer = (await leftAfter(20, early)).get(KEY)!;
  const host = await launch(early);
  await play(host, 1.1);
  before();
  // Goes into storage behind the running game's back, and only under `KEY`. `before` has run just
  // ahead of it, so a test can hide the tab while its own record is still the newest.
  host.storage.set(KEY, newer);
  return { host, newer };
}

test('a forgotten tab writes nothing, also at midnight, and wakes up to the newer progress', async () => {
  const { host, newer } = await outrunTab(() => app.events.emit(AppEvent.hidden));
  const now = host.clock.now.bind(host.clock);
  // A day ahead, so whatever falls due with a new date does so while the tab is hidden.
  host.clock.now = () => now() + DAY;
  await play(host, 3);
  expect(host.storage.get(KEY)).toBe(newer);
  app.events.emit(AppEvent.shown);
  expect(mgrStage.getCurStageId()).toBe(21);
});

test('a tab that saves takes the newer record over, and keeps what it alone has changed', async () => {
  const { host } = await outrunTab();
  // This win alone would lead to stage 4, so the 21 below can come only from the newer record. The
  // muted music is known to this tab alone and must survive.
  mgrStage.passStage(3);
  mgrSound.setMusicVomue(0);
  await play(host, 1.1);
  expect([mgrStage.getCurStageId(), mgrSound.getMusicVolmue()]).toEqual([21, 0]);
  app.events.emit(AppEvent.hidden);
  for (const key of [KEY, `${KEY}_copy`]) {
    expect(stored(host, key)).toMatchObject({
      mgrStage: { _curStageId: 21 },
      sound: { musicVolume: 0 },
    });
  }
});

test('a painting in its second mode and a climb go on when another tab has saved; a new record ends the climb', async () => {
  const { host } = await outrunTab();
  mgrStagePFinder.setCurStageId(1, GameModel.ORDINARY);
  mgrStageIWanner.savePoint({ x: 5, y: 6 }, 1);
  await play(host, 1.1);
  expect(mgrStage.getCurStageId()).toBe(21);
  expect(mgrStagePFinder.getCurGameModel()).toBe(GameModel.ORDINARY);
  expect(mgrStageIWanner.tempStageInfo.restartPoints).toHaveLength(1);
  mgrRecord.resetRecord();
  expect(mgrStageIWanner.tempStageInfo.restartPoints).toEqual([]);
});

test('two open tabs do not answer each other for ever', async () => {
  const { host, newer } = await outrunTab();
  // The newer record already contains this win, so nothing of it needs to be written. Saves that
  // called forth further saves would show after five seconds as a changed text.
  mgrStage.passStage(3);
  await play(host, 5);
  expect(host.storage.get(KEY)).toBe(newer);
});

test.each<object>([
  { mgrStage: { _stageInfos: 'text' } },
  { mgrStage: { _stageInfos: { 1: 7 } } },
  { mgrStage: { _curStageId: 'five' } },
  { mgrStage: { _unlockedStageTypes: 3 } },
  { mgrStage: [] },
  { mgrStage: null },
  { mgrStageLine: { _stageInfos: { 1: null } } },
  { player: { items: null } },
  { player: { items: { 3: '5' } } },
  { player: { recoverCostTimes: 0 } },
  { role: { _rolePartInfo: 'hat' } },
  { shop: { openOrders: 4 } },
  { guide: { completedGuideIds: {} } },
  { achievement: { achievementDatas: null } },
  { ad: { lastFinishedTimes: null } },
  { sound: { musicVolume: 'loud' } },
  { mgrGame: true },
  { __age__: 'old' },
])('a record with %j gives way to the last good one', async (fault) => {
  const texts = await leftAfter(4);
  // The spread is shallow, so a fault replaces its whole section: with `_curStageId: 'five'`
  // nothing else is left in `mgrStage`. Only the text under `KEY` is damaged; the others enter the
  // new start as they were.
  const broken = JSON.stringify({ ...JSON.parse(texts.get(KEY)!), ...fault });
  const host = await launch(texts.set(KEY, broken));
  expect(mgrStage.getCurStageId()).toBe(5);
  // The damaged text is set aside unchanged, and the copy still holds the good state with stage 5.
  expect(host.storage.get(`${KEY}_kept`)).toBe(broken);
  expect(stored(host, `${KEY}_copy`).mgrStage._curStageId).toBe(5);
});

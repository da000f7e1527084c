import { expect, test } from 'vitest';
import { startHeadless } from '@/app/headless';
import { TestHost } from '@/engine';
import { GameModel, StageType } from '@/framework';
import { mgrRecord } from '@/shell/record/mgrRecord';
import { mgrStage } from './mgrStage';
import { mgrStageIWanner } from './mgrStageIWanner';
import { mgrStagePFinder } from './mgrStagePFinder';
import { mgrStagePointLine } from './mgrStagePointLine';
import { playNextStage } from './playNextStage';
import { getStageRow } from './rows';
import { stages } from './stages';

/** The program ends and starts again on the same machine. */
async function relaunch(host: TestHost): Promise<TestHost> {
  mgrRecord.forceRecord();
  const next = new TestHost();
  for (const [key, text] of host.storage.texts) next.storage.set(key, text);
  return startHeadless(next);
}

/** What is open after stage 1 was won, and where the player goes on. */
const AFTER_FIRST_WIN: Record<StageType, { open: number[]; next: number }> = {
  [StageType.normal]: { open: [1, 2, 999], next: 2 },
  [StageType.girl]: { open: [1, 2], next: 2 },
  [StageType.monster]: { open: [1, 2], next: 2 },
  [StageType.difficulty]: { open: [1, 2], next: 2 },
  [StageType.mirror]: { open: [1, 2], next: 2 },
  [StageType.iwanner]: { open: [1], next: 1 },
  [StageType.dfinder]: { open: [1, 2, 3, 4, 5, 6, 7, 8], next: 2 },
  [StageType.line]: { open: [1, 2], next: 2 },
  [StageType.pfinder]: { open: [1, 2, 3, 4, 5, 6], next: 1 },
  [StageType.puzzle]: { open: [1, 2], next: 2 },
  [StageType.word_game]: { open: [1, 2], next: 2 },
  [StageType.point_line]: { open: [1, 2], next: 2 },
};

test('every kind remembers across a restart what was won and what that opened', async () => {
  const host = await startHeadless();
  for (const manager of Object.values(stages)) {
    expect(manager.getStageInfo(1)).toMatchObject({ bPass: false, bUnlock: true });
    manager.passStage(1);
  }
  await relaunch(host);
  for (const [type, { open, next }] of Object.entries(AFTER_FIRST_WIN)) {
    const manager = stages[Number(type) as StageType];
    const unlocked = Object.keys(manager._stageInfos).filter(
      (id) => manager.getStageInfo(+id).bUnlock,
    );
    expect([type, unlocked.map(Number)]).toEqual([type, open]);
    expect([type, manager.getCurStageId()]).toEqual([type, next]);
    expect(manager.getStageInfo(1).bPass).toBe(true);
  }
});

test('the run ends in its last room, and a stored place beyond it leads back there', async () => {
  const host = await startHeadless();
  const last = mgrStage.getCurMaxStageId();
  expect(getStageRow(StageType.normal, last)?.type).toBe(1);
  expect(mgrStage.getStageMapName(last)).toBe('map998');
  mgrStage.passStage(last);
  expect(mgrStage.getCurStageId()).not.toBe(999);
  mgrStage.setCurStageId(last + 100);
  mgrStage.setStageTypeUnlocked(StageType.mirror);
  await relaunch(host);
  expect(mgrStage.getCurStageId()).toBe(last);
  expect(mgrStage.isStageTypeUnlocked(StageType.mirror)).toBe(true);
  expect(mgrStage.isStageTypeUnlocked(StageType.puzzle)).toBe(false);
});

test('a painting goes on to its next mode, and never to one that does not exist', async () => {
  await startHeadless();
  const modeAfterWin = (stageId: number) => {
    mgrStagePFinder.passStage(stageId);
    return [mgrStagePFinder.getCurStageId(), mgrStagePFinder.getCurGameModel()];
  };
  expect([modeAfterWin(1), modeAfterWin(1), modeAfterWin(1)]).toEqual([
    [1, GameModel.ORDINARY],
    [1, GameModel.DIFFICULTY],
    [2, GameModel.EASY],
  ]);
  expect(mgrStagePFinder.getStagePassAll(1)).toBe(true);

  const last = mgrStagePFinder.getCurMaxStageId();
  mgrStagePFinder.setCurStageId(last, GameModel.EASY);
  for (let i = 0; i < 5; i++) modeAfterWin(last);
  expect(mgrStagePFinder.getCurGameModel()).toBe(3);
  expect(mgrStagePFinder.getStageInfo(last).gameModel).toBe(3);
  playNextStage(StageType.pfinder);
  expect(mgrStagePFinder.getCurGameModel()).toBe(GameModel.DIFFICULTY);
});

test('a device that believes it is 1970 still shows shares of winners', async () => {
  const host = await startHeadless();
  host.clock.now = () => 3 * 24 * 3600;
  expect(mgrStagePointLine.getPassPercent()).toBeGreaterThan(0);
  expect(mgrStageIWanner.getPassPercent(1)).toBe(0);
});

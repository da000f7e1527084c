/*
 * Runs the offer dialogs in a headless game and checks what a watched video changes. No ad is
 * played: a test opens a dialog with offer, then watch sends the success message that a finished
 * video would cause. Each test starts its own host, and both helpers let half a second of game
 * time pass so that dialogs can open or close before anything is checked.
 */
import { expect, test } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { app, Label, type TestHost } from '@/engine';
import { Const, DialogBase, StageType } from '@/framework';
import { AD_NOT_READY, mgrAd } from '@/shell/ads/mgrAd';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCop } from '@/shell/tables/mgrCop';
import '@/app/views';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { mgrStage } from '@/player/progress/mgrStage';
import { mgrStageIWanner } from '@/player/progress/mgrStageIWanner';

/**
 * Dialogs are entered in CUR_VIEWS by name, so the keys tell which are open.
 */
const openDialogs = () => Object.keys(DialogBase.CUR_VIEWS);

async function offer(host: TestHost, name: string, context: object = {}): Promise<void> {
  mgrDirector.openDialog(name, context);
  await play(host, 0.5);
}

/**
 * Extra userData is spread last, so a test can add a stageId or replace the defaults.
 */
async function watch(host: TestHost, adEventId: string, userData: object = {}): Promise<void> {
  mgrAd.sendMsg('MSG_AD_EVENT_SUCCESSD', {
    adEventId,
    userData: { adEventId, serialNumber: 0, ...userData },
  });
  await play(host, 0.5);
}

test('a video opens a kind of stages and its chooser, then tells who offered it', async () => {
  const host = await startHeadless();
  const order: string[] = [];
  // Notes which dialogs are open at the moment of the callback, which proves that the chooser came
  // before it.
  const unlockCallback = () => order.push(...openDialogs());
  await offer(host, 'vStageSpecialUnlockDialog', { stageType: StageType.mirror, unlockCallback });
  await watch(host, 'video_vHubScene_special_stage');
  expect(mgrStage.isStageTypeUnlocked(StageType.mirror)).toBe(true);
  expect(order).toContain('vStageMirrorChooseDialog');
  expect(openDialogs()).toEqual(['vStageMirrorChooseDialog']);
});

test.each([
  [0, AD_NOT_READY],
  [100, '是否需要看广告解锁？'],
])('where the chance of a video is %i, a locked kind says: %s', async (chance, text) => {
  const host = await startHeadless();
  // Set before the dialog opens, so that its text is made with this chance.
  mgrCop.setRemoteValue('video_vHubScene_pointline_stage_ratio', chance);
  await offer(host, 'vStageSpecialUnlockDialog', { stageType: StageType.point_line });
  const said = app.scene.find('CC_labelText')!.getComponent(Label)!.text;
  expect(said.replace('\n', '')).toBe(text);
});

test('a video for something else opens nothing', async () => {
  const host = await startHeadless();
  await offer(host, 'vStageIWannerUnlockDialog', { stageId: 3 });
  await watch(host, 'video_vEnergyAddDialog');
  // The foreign video closes the offer but grants nothing, which is why the dialog has to be
  // opened again below.
  expect([openDialogs(), mgrStageIWanner.getStageInfo(3).bUnlock]).toEqual([[], false]);

  await offer(host, 'vStageIWannerUnlockDialog', { stageId: 3 });
  await watch(host, 'video_vStageIWannerUnlockDialog');
  expect(mgrStageIWanner.getStageInfo(3).bUnlock).toBe(true);
});

test('a video opens the locked stage that was tapped, and enters it', async () => {
  const host = await startHeadless();
  await offer(host, 'vStageChooseDialog');
  await watch(host, 'video_vStageChooseDialog_choose', { stageId: 7 });
  expect([mgrStage.getStageInfo(7).bUnlock, mgrStage.getCurStageId()]).toEqual([true, 7]);
  // Unlocking stage 7 doesn't open the stages before it.
  expect(mgrStage.getStageInfo(6).bUnlock).toBe(false);
});

test('a climber who was offered lives hears exactly one answer', async () => {
  const host = await startHeadless();
  const answers: string[] = [];
  mgrStageIWanner.tempStageInfo.energy = 0;
  await offer(host, 'vStageIWannerEnergyAddDialog', {
    fOnEnergyAddSuc: () => answers.push('lives'),
    fOnCancel: () => answers.push('none'),
  });
  // This dialog ignores a foreign ad and stays open, so neither callback has run yet.
  await watch(host, 'video_vEnergyAddDialog');
  expect(answers).toEqual([]);
  await watch(host, 'video_vStageIWannerEnergyAddDialog');
  // The second success comes when the dialog is already closing or gone, and must not add another
  // answer.
  await watch(host, 'video_vStageIWannerEnergyAddDialog');
  expect(answers).toEqual(['lives']);
  expect(mgrStageIWanner.tempStageInfo.energy).toBeGreaterThan(0);
});

test('energy for a video lets the player go on with what he wanted', async () => {
  const host = await startHeadless();
  // Takes away the starting energy, so that the 10 expected at the end is the refill alone.
  mgrPlayer.addItemAmount(Const.ITEM_ID_ENERGY, -20, '');
  let bGoesOn = false;
  // Registered before the video, since the message is sent during the grant; void keeps the
  // listener from returning the assigned value.
  mgrPlayer.registerListeners({ MSG_ENERGY_ADD: () => void (bGoesOn = true) });
  await offer(host, 'vEnergyAddDialog');
  await watch(host, 'video_vEnergyAddDialog');
  expect(bGoesOn).toBe(true);
  expect(mgrPlayer.getItemAmount(Const.ITEM_ID_ENERGY)).toBe(10);
});

/*
 * Drives the debug dialog as a player would, pressing buttons by their text, and then checks the
 * screen, the storage and the managers. Most tests start from open(), which brings up the dialog
 * in the workshop scene; the one with the swinging finger reaches it from ordinary dialogs
 * instead. The managers are shared objects, so what a test changes there can outlast it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { openForTest } from '@/dev/workshop/kit/openForTest';
import { Const, MsgHandler, StageType } from '@/framework';
import { openDialogs } from '@/play/openStage';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { mgrStage } from '@/player/progress/mgrStage';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDebug } from '@/shell/debug/mgrDebug';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrRecord } from '@/shell/record/mgrRecord';
import { mgrCop } from '@/shell/tables/mgrCop';
import type { vStatisticsInfo } from './vStatisticsInfo';

async function open() {
  const desk = await openForTest('vDevTestScene');
  // Set before the dialog opens, so that it has a known remote value among its facts.
  mgrCop.setRemoteValue('Z_capital', 7);
  await desk.press('_debugInfo');
  return desk;
}

afterEach(() => {
  // A test may change the level through a button, and the next one should not inherit that.
  mgrDebug.logLevel = 'debug';
});

test('the dialog tells its facts, and its small buttons do their work', async () => {
  const { host, hands, press, reads } = await open();
  expect(reads(`uid = [${mgrPlayer.getUid()}]`)).toBe(true);
  expect(reads('  [Z_capital] = [7]')).toBe(true);

  // With no channel stored the button only reports that it found none. Once web is stored, the
  // same button writes the forced name web_test_patch.
  await press('使用测试Patch');
  expect(reads('未找到正常PATCH CHANNEL值')).toBe(true);
  host.storage.set('PATCH_CHANNEL', 'web');
  await press('使用测试Patch');
  expect(host.storage.get(Const.FORCE_PATCH_CHANNEL_NAME_KEY)).toBe('web_test_patch');

  // The spy has to be in place before the presses, as it sees only calls made after it.
  const log = vi.spyOn(host, 'log');
  for (const button of ['time', 'log->console', '获得大量各种次数']) await press(button);
  // Pressed after the log was sent to the console, so the key must turn up in the host's log.
  hands.press('a');
  await press('关闭');
  expect(log).toHaveBeenCalledWith('log', 'key down a');
  // A lower bound, so it does not matter how many the player had before.
  expect(mgrPlayer.getItemAmount(Const.ITEM_ID_RANK_COUNT)).toBeGreaterThanOrEqual(100);
  expect(openDialogs()).toEqual([]);

  await press('_debugInfo');
  await press('解锁所有关卡');
  const { word_game, puzzle } = StageType;
  // The button does not open every type: word games become available while puzzles stay shut.
  expect([word_game, puzzle].map(mgrStage.isStageTypeUnlocked)).toEqual([true, false]);
  expect(mgrStage.getStageInfo(100).bUnlock).toBe(true);
  // No close button was pressed this time; the unlocking closes the dialog by itself.
  expect(openDialogs()).toEqual([]);
  expect(host.complaints).toEqual([]);
});

test.each([
  ['vSettingDialog', 'hexa907'],
  ['vGamePauseDialog', 'vodu384'],
])(
  'twenty swings of a finger across %s, and the right word, open it in every build',
  async (name, code) => {
    const { hands, press, type, pass } = await openForTest('vHubScene');
    const opened = () => openDialogs().map((dialog) => dialog.name);
    mgrDirector.openDialog(name, { stageId: 1 });
    await pass(1);
    /** Ten times to either side. The first swing that counts is one to the left. */
    const swing = async (x: number) => {
      const finger = await hands.touch({ x: 0, y: -110 });
      await finger.rub(10, { x, y: 0 });
      await finger.lift();
      await pass(0.5);
    };
    // Starting to the right wastes the first swing, so 19 of the 20 count and nothing opens.
    // Starting to the left makes all 20 count.
    await swing(50);
    expect(opened()).toEqual([name]);
    await swing(-50);
    expect(opened()).toEqual([name, 'vPromptInputConfirmDialog']);
    type(hands.find('vPromptInputConfirmDialog'), code);
    await press('确定');
    // The prompt is gone, and the debug dialog lies over the one that was swiped.
    expect(opened()).toEqual([name, 'vDebugInfoDialog']);
  },
);

test.each(['重置存档 延迟', '重置存档 立即'])(
  '%s asks, and is stored by the restart',
  async (button) => {
    const { host, press } = await open();
    // Looks into the stored text and not into the record manager, since only what is stored
    // survives a restart. A record that is not there counts as not kept.
    const isKept = () => !!host.storage.get(`record_game${Const.gameId}`)?.includes('treasure');
    const keptAtRestart: boolean[] = [];
    host.restart = () => keptAtRestart.push(isKept());
    mgrRecord.setData('treasure', 1);
    await press(button);
    await press('取消', 1);
    // After a cancel the treasure must still be stored, which also shows that it had been written
    // at all.
    expect(isKept()).toBe(true);
    await press(button);
    await press('清理', 1);
    // A single false says two things: there was one restart, so the cancel caused none, and the
    // treasure was gone by then.
    expect(keptAtRestart).toEqual([false]);
  },
);

test('there is one overlay at most; it outlives scenes and keeps the newest lines', async () => {
  const { host, press, pass } = await open();
  // Searches the director's root, where the overlay hangs apart from the scenes.
  const overlays = () =>
    mgrDirector.getRoot().children.filter((it) => it.name === 'vStatisticsInfo');
  const bus = new MsgHandler();
  // Messages alone, whether on or off, must not create an overlay.
  for (const state of [1, 0]) bus.sendMsg('MSG_SHOW_POINT_DEBUG_INFO', { state });
  await pass(0.1);
  expect(overlays()).toEqual([]);
  // The last two presses both ask to show it, which is how a second overlay would come about.
  for (const button of ['显示打点信息', '关闭打点信息', '显示打点信息', '显示打点信息']) {
    await press(button);
    expect(mgrSdk.bShowStatisticsInfo).toBe(button === '显示打点信息');
  }
  expect(overlays()).toHaveLength(1);
  const info = overlays()[0] as vStatisticsInfo;

  mgrDirector.enterScene('vHubScene');
  // The overlay was made before this scene, and its label still follows the change.
  expect(info.labelViewName.text).toBe('1-vHubScene');
  expect(info.labelCurrViewPoints.text).toContain('\n\nbutton\n70101\n70102');
  mgrDirector.openDialog('vGameTipDialog', { stageId: 1 });
  expect(info.labelCurrViewPoints.text).toContain('当前界面打点\nvideo\n40000\n40001');

  bus.sendMsg('MSG_VIDEO_AD_EVENT_START', { adEventId: '' });
  // The message before this one has an empty id and leaves neither a line nor a gap in the
  // numbering, so this one is number 1. Its event is shown as 40000, the first video number listed
  // for the tip dialog.
  bus.sendMsg('MSG_VIDEO_AD_EVENT_START', { adEventId: 'video_vGameTipDialog_tip' });
  expect(info.labelTriggerVideoAd.text).toBe('1-40000');
  mgrCop.setRemoteValue('b_open_statics_item', 1);
  for (const change of [10, -5]) mgrSdk.statisOnAddItemAmount(7, change, '55000');
  // Gains are written with a plus sign, and each line has its running number in front.
  expect(info.labelTriggerPointItem.text).toBe('1-7 +10 福利任务物品\n2-7 -5 福利任务物品');
  for (const name of 'abcdefghi') mgrSdk.statisOnStageEnd(name, 1, '');
  // Nine names went in and eight remain, the oldest being dropped. The pattern strips running
  // numbers and line breaks so that only the names are compared.
  expect(info.labelTriggerPointTimeOver.text.replace(/\d+-|\n/g, '')).toBe('bcdefghi');
  expect(host.complaints).toEqual([]);
});

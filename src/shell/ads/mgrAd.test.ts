/*
 * Runs the ad, banner and pop-up managers in a headless game against a fake SDK. A test starts an
 * ad, reads the request that the fake has heard and sends it back with a code; the user data in it
 * tells the managers which ad is meant. The fake, the host and the list of rewarded ad events are
 * shared variables, made anew before every test. Time passes by playing the host or by shifting
 * its clock.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { app, input, type TestHost } from '@/engine';
import { above, provideAbove } from '../above';
import { FakeSdk } from '../bridge/FakeSdk';
import { mgrAlertRouter } from '../dialogs/mgrAlertRouter';
import { mgrDirector } from '../director/mgrDirector';
import { mgrSound } from '../sound/mgrSound';
import { mgrCfg } from '../tables/mgrCfg';
import { mgrCop } from '../tables/mgrCop';
import { mgrTip } from '../tips/mgrTip';
import { mgrAd } from './mgrAd';
import { mgrAdNative } from './mgrAdNative';
import { mgrBannerInt } from './mgrBannerInt';
import type { vNativeBanner } from './vNativeBanner';

const TIP = 'video_vGameTipDialog_tip';
const INT = 'int_vGameTipDialog';
const MUSIC = 1;

let sdk: FakeSdk;
let host: TestHost;
let rewarded: string[];

beforeEach(async () => {
  sdk = new FakeSdk();
  host = await startHeadless();
  rewarded = [];
  app.events.on('MSG_AD_EVENT_SUCCESSD', ({ adEventId }) => rewarded.push(adEventId));
});

const ofTag = () => sdk.last('/c/openAdv') as { advId: string; userData: string; tag: string };
/**
 * Plays a moment after answering, so that the answer has been handled when the promise resolves.
 * By default it belongs to the ad that was started last.
 */
const answer = async (code: number, request = ofTag()) => {
  sdk.answer('/c/openAdvResult', { ...request, code });
  await play(host, 0.05);
};

/**
 * The present `now` is caught first, for the new one would otherwise call itself without end.
 * Further calls wrap the shifted one, so shifts add up.
 */
function moveClock(seconds: number): void {
  const now = host.clock.now.bind(host.clock);
  host.clock.now = () => now() + seconds;
}

test('whether an ad may run', async () => {
  // Without a remote ratio the tip video is refused; with 100 it runs once its pause is over, or
  // at once when the pause is 0. The interstitial passes after 31 seconds and fails after 29, so
  // its pause lies between. An id without a row is refused.
  const cases: [string, Record<string, string>, number, boolean][] = [
    // ad event, remote values, seconds since the last one, may it run?
    [TIP, {}, 100, false],
    [TIP, { ad_video_ratios: '100' }, 100, true],
    [TIP, { ad_video_ratios: '100' }, 0.5, false],
    [TIP, { ad_video_ratios: '100', ad_video_cds: '0' }, 0.5, true],
    [INT, { ad_insert_ratios: '0;0;0;100' }, 31, true],
    [INT, { ad_insert_ratios: '0;0;0;100' }, 29, false],
    [INT, { ad_insert_ratios: '0;0;0;100', game_no_trigger_int_dur: '999999' }, 31, false],
    ['video_unknown', { ad_video_ratios: '100' }, 100, false],
  ];
  for (const [adEventId, values, seconds, may] of cases) {
    mgrCop.onReceiveSdkCop(JSON.stringify(values));
    mgrAd.markFinished(adEventId);
    host.clock.advance(seconds);
    const name = `${adEventId} ${JSON.stringify(values)} ${seconds}`;
    expect(mgrAd.preCheckCanTriggerAdEvent(adEventId), name).toBe(may);
  }
  expect(mgrAd.isAdTypeValid('video_unknown')).toBe(true);
});

test('a clock that is set back keeps no ad away', () => {
  const values = { ad_video_ratios: '100', [INT]: '100', banner_vGameScene: '100' };
  mgrCop.onReceiveSdkCop(JSON.stringify(values));
  mgrAd.markFinished(TIP);
  mgrAd.markFinished(INT);
  mgrBannerInt.showBanner('banner_vGamePauseDialog', 'vGamePauseDialog');
  // The marks now lie an hour ahead. Taken as a plain difference, the time since them would be
  // -3600, and a pause of 30 seconds would leave 3630 to wait.
  moveClock(-3600);
  expect([TIP, INT].map(mgrAd.preCheckCanTriggerAdEvent)).toEqual([true, true]);
  mgrBannerInt.onMsgWarpSceneCompleted({ viewName: 'vGameScene' });
  expect(mgrBannerInt.currShowingBannerEventId).toBe('banner_vGameScene');
});

test("yesterday's videos don't count today, whichever is watched first", async () => {
  const ids = [TIP, 'video_vEnergyAddDialog'];
  const rows = ids.map((id) => mgrCfg.get_from_ad_event_db(id)!);
  for (const row of rows) Object.assign(row, { remainCountCopKey: 'a_day' });
  mgrCop.setRemoteValue('a_day', 2);
  const watch = (id: string) => {
    mgrAd.triggerAdEvent(id, null, true);
    return answer(1);
  };
  for (const id of [...ids, ...ids]) await watch(id);
  expect(ids.map(mgrAd.getAdEventRemainCount)).toEqual([0, 0]);
  // Watching the first video on the new day starts a fresh list: it has 2 - 1 = 1 left, the other
  // 2 - 0 = 2. Were only the date renewed, the other would still stand at 2 - 2 = 0.
  moveClock(86400);
  await watch(TIP);
  expect(ids.map(mgrAd.getAdEventRemainCount)).toEqual([1, 2]);
});

test('a watched video rewards once, one that was broken off not at all, and the sound comes back', async () => {
  mgrSound.play(MUSIC);
  await play(host, 0.1);
  for (const [code, rewards] of [
    [0, 0],
    [1, 1],
  ]) {
    mgrAd.triggerAdEvent(TIP, null, true);
    expect(mgrSound.isSoundPlaying(MUSIC)).toBe(false);
    await answer(code);
    // After code 1 the repeated answer carries a serial number that was rewarded already, so it
    // adds nothing.
    await answer(code);
    expect(rewarded).toHaveLength(rewards);
    expect(mgrSound.isSoundPlaying(MUSIC)).toBe(true);
  }
  // Nobody answers.
  mgrAd.triggerAdEvent(TIP, null, true);
  await play(host, 5);
  expect(mgrSound.isSoundPlaying(MUSIC)).toBe(false);
  // Together with the 5 seconds before, this exceeds the 90 after which the alarm ends the
  // silence.
  await play(host, 90);
  expect(mgrSound.isSoundPlaying(MUSIC)).toBe(true);
});

test.each([
  ['广告提前关闭,无法获得奖励', '广告提前关闭,无法获得奖励'],
  ['广告位4已有广告请求中或正在展示', '广告准备中，请稍后再试'],
  ['in all adv launch cd', '广告准备中，请稍后再试'],
  [undefined, '广告准备中，请稍后再试'],
])('a video that is refused with "%s" is no dead button: "%s"', async (msg, text) => {
  const showMsgTip = vi.fn();
  const { tip } = above;
  provideAbove({ tip: { ...tip, showMsgTip } });
  for (const adEventId of [TIP, INT]) {
    mgrAd.triggerAdEvent(adEventId, null, true);
    // The first text is passed on, as it starts with 广告提 and not with 广告位. Slot messages, plain
    // ASCII and a missing message, which counts as empty, give way to the general one.
    sdk.answer('/c/openAdvResult', { ...ofTag(), code: 0, msg });
    await play(host, 0.05);
  }
  provideAbove({ tip });
  expect(showMsgTip.mock.calls).toEqual([[text]]);
});

test('while one of two ads runs the game stays silent', async () => {
  mgrSound.play(MUSIC);
  mgrAd.triggerAdEvent(TIP, null, true);
  // Kept now, because `ofTag` gives the second request from here on.
  const first = ofTag();
  mgrAd.triggerAdEvent(TIP, null, true);
  // Ends the silence of the second ad alone. The first still has its serial number in the map, and
  // the sound resumes when the map is empty.
  await answer(0);
  expect(mgrSound.isSoundPlaying(MUSIC)).toBe(false);
  await answer(1, first);
  expect(mgrSound.isSoundPlaying(MUSIC)).toBe(true);
});

test('a refused banner or interstitial shows and gives nothing', async () => {
  mgrAd.triggerAdEvent(INT, null, true);
  await answer(0);
  await answer(1);
  expect(rewarded).toEqual([]);
  // No ad of this id has run here. It must wait because the time is stored under `cdGroup`, which
  // it shares with the one that has.
  expect(mgrAd.getAdEventRemainCd('int_vHubScene')).toBeGreaterThan(29);
});

test('what the caller promised is given: fixed, rolled, and out of a box', async () => {
  const addItemAmount = vi.fn();
  const addGotItemTipGroup = vi.fn();
  const { player, tip } = above;
  const openItemBox = () => [[7, 2]] as [number, number][];
  provideAbove({
    player: { ...player, addItemAmount, openItemBox },
    tip: { ...tip, addGotItemTipGroup },
  });
  // The promise travels as JSON in the user data and comes back with the answer. Item 2, the one
  // with `true` in its row, is given but not shown.
  mgrAd.triggerAdEvent(
    TIP,
    {
      rewards: [
        [1, 5],
        [2, 0, 8, true],
        [3, 10, 20],
      ],
      rewardBoxId: 4,
    },
    true,
  );
  await answer(1);
  provideAbove({ player, tip });
  const given = addItemAmount.mock.calls.map(([itemId, amount]) => [itemId, amount]);
  const rolled = given[2][1];
  expect(given).toEqual([
    [1, 5],
    [2, 8],
    [3, rolled],
    [7, 2],
  ]);
  expect(rolled >= 10 && rolled < 20).toBe(true);
  const shown = addGotItemTipGroup.mock.calls[0][0] as { itemId: number }[];
  expect(shown.map(({ itemId }) => itemId)).toEqual([1, 3, 7]);
});

test('the topmost view decides about the banner', async () => {
  const banner = () => mgrBannerInt.currShowingBannerEventId;
  // The dialogs share one z-index, so the higher `customUuid` lies on top.
  const dialog = (viewName: string, customUuid: number) => ({ viewName, customUuid, zIndex: 1000 });
  mgrBannerInt.onViewOpen(dialog('vGameTipDialog', 1));
  expect(banner()).toBeNull();

  mgrCop.onReceiveSdkCop('{"banner_vGameScene":"100","banner_vGamePauseDialog":"100"}');
  mgrBannerInt.onMsgWarpSceneStart();
  mgrBannerInt.onMsgWarpSceneCompleted({ viewName: 'vGameScene' });
  expect(banner()).toBe('banner_vGameScene');
  mgrBannerInt.onViewOpen(dialog('vGamePauseDialog', 2));
  // It announces itself twice, and closes once.
  mgrBannerInt.onViewOpen(dialog('vGamePauseDialog', 2));
  expect(banner()).toBe('banner_vGamePauseDialog');
  mgrBannerInt.onViewOpen(dialog('vGameTipDialog', 3));
  expect(banner()).toBeNull();
  // Closing 3 uncovers 2, and closing 2 uncovers the scene. Had the repeated announcement left two
  // entries for 2, one would remain and keep its banner up.
  mgrBannerInt.onMsgDialogClose(dialog('vGameTipDialog', 3));
  mgrBannerInt.onMsgDialogClose(dialog('vGamePauseDialog', 2));
  expect(banner()).toBe('banner_vGameScene');
  mgrBannerInt.onMsgWarpSceneStart();
  expect(banner()).toBeNull();
});

test.each<[string, (adEventId: string) => void]>([
  ['under a view', (id) => mgrBannerInt.showBanner(id, 'vGameScene')],
  ['by itself', (id) => mgrTip.showNativeBanner(id, mgrDirector.getUIRoot())],
])(
  'a bar %s draws the ad that comes, and lets go of it when the player closes it',
  async (_how, show) => {
    const adEventId = 'banner_vGameScene';
    mgrCop.setRemoteValue(adEventId, 100);
    show(adEventId);
    await play(host, 0.1);
    // The ad has no picture address, so it is drawn without waiting for a download.
    sdk.answer('/c/openNativeAdvResult', { ...ofTag(), code: 1, nativeData: { title: '蛋' } });
    await play(host, 0.1);
    const bar = mgrDirector.getUIRoot().getChildByName('vNativeBanner') as vNativeBanner;
    expect([bar.isShowingAd(), bar.labelTitle.text]).toEqual([true, '蛋']);

    const { x, y } = bar.buttonClose.node.worldPosition;
    input.touchBegan(1, x, y);
    input.touchEnded(1, x, y);
    // Longer than the 0.3 seconds that the clean-up waits after the view has gone.
    await play(host, 0.5);
    const sent = (name: string) => sdk.heard.filter(({ cmd }) => cmd === name).length;
    // The tap on the close button must not count as a click on the ad as well.
    expect([sent('/c/openAdv'), sent('/c/closeAdv'), sent('/c/clickNativeAdv')]).toEqual([1, 1, 0]);
    expect([bar.isValid, mgrAdNative.getNativeDataByAdEventId(adEventId)]).toEqual([false, null]);
  },
);

test('a router opens the first pop-up that may be shown, and lets it rest', () => {
  const [sign] = mgrCfg.get_from_alert_router_db(1)!;
  const openSign = vi.fn();
  const openOffline = vi.spyOn(mgrAlertRouter, 'openOffline');
  Object.assign(mgrAlertRouter, { openSign });
  mgrCop.setRemoteValue('alert_weight_sign', 1);
  expect(mgrAlertRouter.tryAlert(1)).toBe(false);

  const allowed = { ...sign, conditionFunctionName: 'isCanShowRoleCall' };
  const later = {
    ...allowed,
    index: 1,
    orderFromCopKey: 'late',
    openViewFunctionName: 'openOffline',
  };
  mgrCop.setRemoteValue('late', 2);
  // The later row stands first in the list, yet it opens second: the remote order decides, not the
  // place.
  const table = vi
    .spyOn(mgrCfg, 'get_from_alert_router_db')
    .mockReturnValue([later, allowed] as never);
  const route = () => [
    mgrAlertRouter.tryAlert(1),
    openSign.mock.calls.length,
    openOffline.mock.calls.length,
  ];
  expect([route(), route(), route()]).toEqual([
    [true, 1, 0],
    [true, 1, 1],
    [false, 1, 1],
  ]);
  moveClock(3600);
  expect(route()).toEqual([true, 2, 1]);
  table.mockRestore();
});

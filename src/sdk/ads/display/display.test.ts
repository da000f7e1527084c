/*
 * Checks banner, custom and native ads from their managers down to the calls a channel gets. The
 * fake channel keeps the callbacks of its loads in loads, so a test ends a load when it likes,
 * while run.pass lets seconds go by. What the ad's holder is told goes into heard in order, and
 * the fake panel keeps what it draws in drawn. These variables are shared by all tests and set
 * anew before each.
 */
import { beforeEach, expect, test } from 'vitest';
import { sdk } from '../../core/run';
import type { AdStyle, IMCPanel, NationAd, QVAdvNativeData } from '../../panels/IMCPanel';
import { SdkRun } from '../../testing/SdkRun';
import type { LoadCycle, ShowCycle } from './cycles';
import type { QVAdvNativeAdType } from './NativeAd';
import { QVAdvBannerManager } from './QVAdvBannerManager';
import { QVAdvCustomManager } from './QVAdvCustomManager';
import { QVAdvNativeManager } from './QVAdvNativeManager';

const NO_FILL = { code: '7', msg: 'no fill' };

let run: SdkRun;
let loads: LoadCycle<QVAdvNativeData | undefined>[];
let shows: { style?: AdStyle; cycle?: ShowCycle }[];
let heard: string[];
let drawn: { ad: NationAd; style?: object } | null;

/** A channel whose loads end when the test says so. */
class Widget {
  init(): void {}
  load(cycle: LoadCycle<never>): void {
    loads.push(cycle);
  }
  show(style?: AdStyle, cycle?: ShowCycle): void {
    shows.push({ style, cycle });
    // Answers within the call, so the holder hears 'show' before show returns.
    cycle?.onShow();
  }
  click(): void {}
  close(): void {}
  destroy(): void {}
}

beforeEach(() => {
  run = SdkRun.loaded();
  [loads, shows, heard, drawn] = [[], [], [], null];
  const draw = (ad: NationAd, style?: object) => {
    drawn = { ad, style };
    ad.onShow();
  };
  const erase = () => {
    drawn?.ad.onClose(false);
    drawn = null;
  };
  const panel = {
    showNationBanner: draw,
    showNationInter: draw,
    closeNationBanner: erase,
    closeNationInter: erase,
  };
  sdk().moduleCheckerManager.panel = {
    ...panel,
    refreshDebugInfo() {},
  } as Partial<IMCPanel> as IMCPanel;
});

function follow<Ad extends { showCycle: Partial<ShowCycle> }>(ad: Ad): Ad {
  Object.assign(ad.showCycle, {
    onShow: () => heard.push('show'),
    onShowFail: ({ msg }) => heard.push(msg),
    onRefresh: () => heard.push('refresh'),
    onClose: (bByHand) => heard.push(bByHand ? 'closed by hand' : 'close'),
    onClick: () => heard.push('click'),
  } satisfies ShowCycle);
  return ad;
}

/**
 * Each call gives a new handle, but all name the same unit and so share one widget and its loads.
 */
const banner = () => follow(QVAdvBannerManager.createBannerAd(Widget, { arg: 'unit' }));
const native = (type: QVAdvNativeAdType, showType: 0 | 1) =>
  follow(QVAdvNativeManager.createNativeAd(Widget, { arg: 'unit', type, showType }));
const deliver = (data?: QVAdvNativeData) => loads.at(-1)!.onLoad(data);

test('a banner loads for its first show, serves two, and is renewed at once after a click', () => {
  const ad = banner();
  const showAgain = () => {
    ad.close();
    ad.show({});
  };
  run.pass(5);
  expect(loads).toHaveLength(0);
  ad.show({});
  // The widget counts as showing from the first request on, so this handle is turned away while
  // the ad still loads.
  banner().show({});
  deliver();
  // Outlasts the 15 s between requests, so only the one show that is left keeps the next show from
  // loading.
  run.pass(16);
  showAgain();
  expect([loads.length, heard]).toEqual([1, ['正在播放中', 'show', 'close', 'show']]);
  // The second show used up the count and set a wait of 3 s; after 4 s the third show may load.
  run.pass(4);
  showAgain();
  deliver();
  // The click clears the 15 s wait that the delivery has just begun, so the next show loads at
  // once.
  shows.at(-1)!.cycle!.onClick();
  showAgain();
  expect(loads).toHaveLength(3);
});

test('a load that takes too long fails, and its late answer is not taken for the next', () => {
  const ad = banner();
  ad.show({});
  run.pass(21);
  ad.show({});
  // The first load ended at 20 s, so its answer must not end the second one, which is still
  // running.
  loads[0].onLoad(undefined);
  expect(heard).toEqual(['加载超时']);
  loads[1].onLoadFail(NO_FILL);
  // The failed load's 15 s wait still runs, so this show asks for nothing and repeats the last
  // error.
  ad.show({});
  expect([loads.length, heard]).toEqual([2, ['加载超时', 'no fill', 'no fill']]);
});

test('a banner that renews itself does so after its interval, and stays when that fails', () => {
  run.configure({ i_sdk_banner_autoRefresh_mode: 2 });
  const ad = banner();
  // With no ad yet, the first second already starts a load; the show below joins it instead of
  // starting another.
  run.pass(1);
  ad.show({});
  deliver();
  run.pass(29);
  expect(loads).toHaveLength(1);
  run.pass(1);
  loads[1].onLoadFail(NO_FILL);
  // The failed renewal began a new wait of 15 s, and the retry comes in the second in which it
  // reaches 0.
  run.pass(15);
  deliver();
  ad.destroy();
  run.pass(100);
  expect([loads.length, heard]).toEqual([3, ['show', 'refresh', 'close']]);
});

test('banners are placed by the request or its tag, custom ads by their unit', () => {
  run.configure({
    t_sdk_adv_banner_tags_style_setting: { top: { y: '1', x: 'left' }, '*': { width: 0.5 } },
    t_sdk_adv_custom_args_style_setting: { unit: { x: 0.2 } },
  });
  const custom = QVAdvCustomManager.createCustomAd(Widget, { arg: 'unit' });
  for (const [ad, data] of [
    [banner(), { tag: 'top' }],
    [banner(), { tag: 'toString' }],
    [banner(), { tag: 'top', layout: { x: 0 } }],
    [custom, { layout: { x: 0 } }],
  ] as const) {
    ad.show(data);
    // Only a running load takes this. The later banners reuse the first one's ad within the 15 s
    // wait, so for them it is dropped.
    deliver();
    ad.close();
  }
  expect(shows.map(({ style }) => Object.values(style!).join())).toEqual([
    '0.5,1,1,1',
    '0.5,0,0.5,1',
    '0,0,1,1',
    '0.2,1,0,0',
  ]);
});

test('the game gets an ad with safe pictures only, which is not renewed while it shows', () => {
  // The gap between two reports is 1,000,000 ms, or 1000 s, so the second show below is not
  // reported to the channel.
  run.configure({ i_sdk_native_autoRefresh_mode: 1, i_sdk_adv_native_exposure_cd: 1e6 });
  const ad = native('embed', 0);
  ad.show({ advId: '3' });
  deliver({ title: '蛋', icon: '2d/ui/common/panel', url: 'https://ads.example/a.png' });
  const nativeData = { title: '蛋', icon: '', url: 'https://ads.example/a.png' };
  expect(run.last('/c/openNativeAdvResult')).toMatchObject({
    code: 1,
    advId: '3',
    nativeType: 'embed',
    nativeData,
  });
  ad.close();
  ad.show({});
  // The wait and the 30 s interval both run out here, so only the viewer that can't take another
  // ad holds the renewal back.
  run.pass(100);
  expect([loads.length, shows.length]).toEqual([1, 1]);
  ad.close();
  run.pass(1);
  expect(loads).toHaveLength(2);
});

test('what the SDK draws stays through a failed renewal, changes with a good one, and goes with its handle', () => {
  run.configure({ i_sdk_native_autoRefresh_mode: 1 });
  const ad = native('banner', 1);
  ad.show({ tag: 'unlisted' });
  deliver({ title: 'old' });
  ad.show({ layout: { y: 2 } });
  // The height asked for was 2 and comes out as 1.
  expect(drawn!.style).toEqual({ x: 0.5, y: 1, width: 1 });
  run.pass(30);
  loads[1].onLoadFail(NO_FILL);
  expect(drawn!.ad.nationData.title).toBe('old');
  run.pass(15);
  deliver({ title: 'new' });
  expect(drawn!.ad.nationData.title).toBe('new');
  // Takes the drawing away without a 'close', unlike destroying a banner that the channel draws.
  ad.destroy();
  expect([drawn, heard]).toEqual([null, ['sdk自动刷新不包含此tag', 'show', 'refresh']]);
});

test('a dialog that was closed while it loaded is not drawn; one that is clicked closes', () => {
  const ad = native('inter', 1);
  ad.show({});
  ad.close();
  deliver({});
  expect(drawn).toBeNull();
  // The ad that arrived after the close was kept, so this show needs no further delivery.
  ad.show({});
  ad.click();
  expect([drawn, heard]).toEqual([null, ['close', 'show', 'click', 'close']]);
});

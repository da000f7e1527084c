import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { QVEvent } from '../core/bus/QVEvent';
import { QVModuleBase } from '../core/modules/QVModuleBase';
import { QVSdkModuleLoader } from '../core/modules/QVSdkModuleLoader';
import { sdk } from '../core/run';
import type { Fields } from '../core/tools/values';
import { SdkRun, type Settings, serve } from '../testing/SdkRun';
import type { ShowData } from './adTypes';
import { QVAdvNativeObjectBase } from './objects/QVAdvNativeObjectBase';

const DAY = 86400;
const manager = () => sdk().advManager;

/** Its arg begins with its type. It shows at once, unless the arg says "skips". */
class TestAd extends QVAdvNativeObjectBase {
  readonly className = 'TestAd';
  override readonly loadAdv = vi.fn();
  protected getMainClassName = () => 'none';
  protected initAdv(): void {}

  showAdv(data: ShowData): void {
    if (this.arg.includes('skips')) return void this.advSkip(data, { code: -3, msg: 'no fill' });
    shown.push(this.arg);
    this.isOpened = true;
    this.showData = data;
    manager().onAdvObjectLifeCycleShow(this.advKey, 'shown', data);
  }

  override closeAdv(): void {
    this.isOpened = false;
    manager().onAdvObjectLifeCycleClose(this.advKey, this.showData!);
  }

  clickNativeAdv({ data }: QVEvent<ShowData>): void {
    if (this._isMine(data)) manager().onAdvObjectLifeCycleClick(this.advKey, '', this.showData!);
  }

  closeNativeAdv({ data }: QVEvent<ShowData>): void {
    if (this._isMine(data)) this.closeAdv();
  }

  private _isMine = ({ advId }: ShowData) => this.isOpened && advId === this.showData?.advId;
}

class TestChannel extends QVModuleBase {
  readonly className = 'TestChannel';
  override getSubAdModuleClassName = () => ['TestAd'];

  override createSubAdObj(_: string, arg: string): TestAd {
    const ad = new TestAd(arg, arg.split(' ')[0], `TestAd_${arg}`);
    manager().updateAdvKeyObjMap(ad.advKey, ad);
    return ad;
  }
}

let run: SdkRun;
let shown: string[];

function start(stored?: Map<string, string>, settings?: Settings): void {
  shown = [];
  run = SdkRun.loaded(settings, stored);
  QVSdkModuleLoader.load(new TestChannel());
}

beforeEach(() => start());

/** Slots "1" and "2" with the same schemes. Each tid is a template with itself as its one arg. */
function listOf(schemes: Fields[], changes: Record<string, Fields> = {}, rcd = 0): string {
  const tids = schemes.flatMap(({ tids }) => tids as string[]);
  const templateOf = (tid: string) => ({
    moduleName: 'TestAd',
    rewardType: 'show',
    args: [tid],
    ...changes[tid],
  });
  const templates = Object.fromEntries(tids.map((tid) => [tid, templateOf(tid)]));
  const advSlots = { 1: { schemes, subAids: ['2'], rcd }, 2: { schemes: [] } };
  return JSON.stringify({ templates, advSlots });
}

function list(
  schemes: Fields[],
  changes?: Record<string, Fields>,
  values: Fields = {},
  rcd?: number,
) {
  run.configure({ o_sdk_adv_show_list: listOf(schemes, changes, rcd), ...values });
}

const open = (advId = '1') => run.send('/c/openAdv', { advId })[0].data.msg;
const adOf = (arg: string) => manager().getAdvObjectByAdvKey(`TestAd_${arg}`) as TestAd;

/** Opens and closes; gives the ad that showed, or why none did. */
function show(): unknown {
  const msg = open();
  run.send('/c/closeAdv', { advId: '1' });
  return msg === 'shown' ? shown.at(-1) : msg;
}

test.each([
  [[30, 20], 0.6],
  [[80, 80], 0.8],
  [[100, 100], 0],
  [[99, 100], 0],
  [[5, 0], 1],
])('of schemes that weigh %j the first gets a share of %d', (weights, share) => {
  list(weights.map((weight, i) => ({ tids: [`inter ${i}`], weight })));
  const draws = Array.from({ length: 300 }, show);
  expect(draws.filter((arg) => arg === 'inter 0').length / 300).toBeCloseTo(
    share,
    share % 1 ? 0.8 : 9,
  );
});

test.each<[string, Fields, Fields, unknown]>([
  ['is in its launch cool-down', {}, { i_sdk_adv_inter_launch_cd: 1000 }, 'url'],
  ['has a rule that fails', { exp: '1>2' }, {}, 'url'],
  ['has only ads without weight', { argWeights: ['0'] }, {}, 'url'],
  ['is of a class that nobody makes', { moduleName: 'constructor' }, {}, 'url'],
  ['is written wrong', { args: [] }, {}, 'url'],
  ['passes the request on', { args: ['inter skips'] }, {}, 'url'],
  ['is held back with all others', {}, { i_sdk_adv_all_launch_cd: 1000 }, 'in all adv launch cd'],
])('when the first template %s', (_, change, values, expected) => {
  list([{ tids: ['inter', 'url'] }], { inter: change }, values);
  expect(show()).toBe(expected);
  expect(run.all('/c/openAdvResult')).toHaveLength(1);
});

test.each<[Fields, string, string]>([
  [{}, '9', '广告位9对应的advSlot不存在'],
  [{ exp: '0+0' }, '1', '广告位[1]未获取到有效策略'],
  [{ argWeights: ['x'] }, '2', '广告位[2]无有效模板展示'],
  [{ args: ['inter skips'] }, '1', '广告播放失败了，重新试试看吧！ -3'],
])('with nothing to show (%j) slot %s says why, and stays free', (change, advId, msg) => {
  list([{ tids: ['inter'] }], { inter: change });
  expect([open(advId), open(advId)]).toEqual([msg, msg]);
});

test.each<[string, Fields, Fields, number, string]>([
  ['slot', {}, {}, 5000, '广告位[1]in cd'],
  ['template', { rcd: 5000 }, {}, 0, 'url'],
  ['type', {}, { i_sdk_adv_type_interstitial_cd: 5000 }, 0, 'url'],
])('the cool-down of a %s outlasts a new list, and ends', (_, change, values, rcd, meanwhile) => {
  const configure = () => list([{ tids: ['inter', 'url'] }], { inter: change }, values, rcd);
  configure();
  expect(show()).toBe('inter');
  run.pass(4);
  configure();
  expect(show()).toBe(meanwhile);
  run.pass(1.1);
  expect(show()).toBe('inter');
});

test.each<[string, Fields, Fields]>([
  ['a daily limit', {}, { i_sdk_adv_type_interstitial_daily_limit: 2 }],
  ['a rule on the type', { exp: 'datypeinter.sc<2' }, {}],
  ['a rule on the template', { exp: 'dtidinter.rc<2' }, {}],
])('%s holds across a restart, and ends at midnight', (_, change, values) => {
  const configure = () => list([{ tids: ['inter', 'url'] }], { inter: change }, values);
  configure();
  expect([show(), show(), show()]).toEqual(['inter', 'inter', 'url']);
  run.hideFor(0);
  start(run.host.storage.texts);
  configure();
  expect(show()).toBe('url');
  run.pass(DAY);
  expect([show(), show(), show()]).toEqual(['inter', 'inter', 'url']);
});

test('a week runs from Monday to Sunday', () => {
  list([{ tids: ['inter', 'url'] }], { inter: { exp: 'watypeinter.sc==0' } });
  const weekday = () => new Date(run.host.clock.now() * 1000).getDay();
  expect(show()).toBe('inter');
  while (weekday() !== 0) run.pass(DAY);
  expect(show()).toBe('url');
  run.pass(DAY);
  expect(show()).toBe('inter');
});

test('one ad of a type at a time, unless the type is exempt; all of them can be closed at once', () => {
  const closeAll = () => run.send('/c/closeAllAdvByType', { type: 'banner' }).at(-1)!.data.code;
  const schemes = [{ tids: ['banner a', 'banner b'] }];
  list(schemes);
  expect(closeAll()).toBe(0);
  expect([open('1'), open('2')]).toEqual(['shown', '广告位[2]无有效模板展示']);
  expect([closeAll(), closeAll()]).toEqual([1, 0]);
  list(schemes, {}, { t_sdk_exempt_advType_limit_arrays: '["banner"]' });
  expect([open('1'), open('2')]).toEqual(['shown', 'shown']);
});

test('an ad that rewards a click does so after the click; a click on nothing is no success', () => {
  list([{ tids: ['embed'] }], { embed: { rewardType: 'click' } });
  const send = (cmd: string) =>
    run
      .send(cmd, { advId: '1' })
      .flatMap(({ cmd, data }) => (cmd.includes('Adv') ? `${cmd.slice(3, -6)}:${data.code}` : []));
  expect(send('/c/clickNativeAdv')).toEqual(['clickNativeAdv:0']);
  expect(send('/c/openAdv')).toEqual(['openAdv:1']);
  expect(send('/c/clickNativeAdv')).toEqual(['clickAdv:1', 'rewardAdv:1', 'clickNativeAdv:1']);
  expect(send('/c/closeNativeAdv')).toEqual(['closeAdv:1', 'closeNativeAdv:1']);
  expect(send('/c/closeNativeAdv')).toEqual(['closeNativeAdv:1']);
});

test('a banner reports the seconds for which it could be seen', () => {
  list([{ tids: ['banner'] }]);
  const upload = vi.spyOn(sdk().statisManager, 'reportAdvClose');
  open();
  run.pass(7.5);
  run.hideFor(100);
  run.pass(2.5);
  run.send('/c/closeAdv', { advId: '1' });
  expect(upload.mock.calls.map(([, seconds]) => seconds)).toEqual(['7', '2']);
});

test('an ad loads no oftener than its templates allow, goes first once ready, and ends with its list', () => {
  const changes = {
    a: { args: ['inter heavy', 'inter light'], argWeights: [100, 1], rcd: 20_000 },
  };
  list([{ tids: ['a'] }], changes);
  const ad = adOf('inter light');
  const states = () => run.send('/c/getAdvState', { advIds: [1, 9] })[0].data.states;
  ad.preLoadAdv();
  expect(states()).toEqual({ 1: 2, 9: 3 });
  ad.preLoadAdv();
  run.pass(29);
  expect(ad.loadAdv).toHaveBeenCalledOnce();
  run.pass(2);
  expect(ad.loadAdv).toHaveBeenCalledTimes(2);
  expect(run.rows(3).map((row) => row[5])).toEqual(['loadAdvRequest']);
  ad.preLoadState = 1;
  expect([states(), show()]).toEqual([{ 1: 1, 9: 3 }, 'inter light']);

  list([{ tids: ['a'] }], changes);
  expect(adOf('inter light')).toBe(ad);
  ad.reLoadAdv();
  list([{ tids: ['url'] }]);
  run.pass(100);
  expect(ad.loadAdv).toHaveBeenCalledTimes(2);
});

describe('when the server sends a new configuration while an ad is open', () => {
  const BANNER = listOf([{ tids: ['banner'] }]);

  async function openThenReceive(next: string): Promise<TestAd> {
    const server = await serve();
    server.replies['/'] = { o_sdk_adv_show_list: BANNER };
    start(undefined, { SDK_COP_ADDR: server.url('/'), SDK_COP_GAME_ID: 1 });
    await run.settle();
    run.pass(0.02);
    expect(open()).toBe('shown');
    const ad = adOf('banner');
    ad.preLoadState = 1;
    server.replies['/'] = { o_sdk_adv_show_list: next };
    sdk().copManager.requestServerCop(false);
    await run.settle();
    return ad;
  }

  const closings = (cmd: string, data: Fields) =>
    run.send(cmd, { advId: '1', ...data }).map(({ data }) => `${data.code} ${data.msg}`);

  test.each([
    ['names it too', BANNER],
    ['has other ads', listOf([{ tids: ['banner other'] }])],
    ['has no slot for it', '{"templates":{},"advSlots":{}}'],
  ])('that %s, nothing opens over the ad, and it can be closed', async (_, next) => {
    const ad = await openThenReceive(next);
    expect(open()).toBe('广告位1已有广告请求中或正在展示');
    expect(closings('/c/closeNativeAdv', {})).toEqual(['1 success', '1 关闭成功']);
    expect([ad.isOpened, ad.isDispose]).toEqual([false, next !== BANNER]);
    expect(open()).toBe(next.includes('"1"') ? 'shown' : '广告位1对应的advSlot不存在');
  });

  test('it can also be closed with all others of its type, and what is ready stays ready', async () => {
    await openThenReceive(BANNER);
    const { states } = run.send('/c/getAdvState', { advIds: [1, 2] })[0].data;
    expect(states).toEqual({ 1: 1, 2: 1 });
    expect(closings('/c/closeAllAdvByType', { type: 'banner' })).toEqual([
      '1 success',
      '1 关闭成功',
    ]);
  });
});

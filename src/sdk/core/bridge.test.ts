import { expect, test, vi } from 'vitest';
import { getHost, setHost, TestHost } from '@/engine';
import { QVSDK } from '..';
import type { IMCPanel, PanelItem } from '../panels/IMCPanel';
import { prepareSdk, SdkRun } from '../testing/SdkRun';
import { bus } from './bus/QVEventDispatcher';
import { debugSections } from './debug/sections';
import { sdk } from './run';

const paths = ({ results }: SdkRun) => results.map(({ cmd }) => cmd);

test('results wait for the channel information, and follow it in their order', () => {
  const run = new SdkRun({ SDK_LICENCE_INFO: '版号/n出版' });
  run.send('/c/getClipboardData');
  run.send('/c/setClipboardData', { clipboardData: '蛋', userData: 'mine' });
  run.send('/c/getBaseChannelInfo');
  run.send('/c/checkTimeChange');
  expect(paths(run)).toEqual(['/c/getBaseChannelInfoResult', '/c/checkTimeChangeResult']);
  expect(run.results[0].data).toMatchObject({ gameName: 'Zanbury', licenceInfo: '版号\n出版' });

  const [info, pasted, copied] = run.send('/c/setVersion');
  expect(Object.keys(info.data)).toHaveLength(48);
  expect(info.data).toMatchObject({
    channelUserId: '',
    is4399Watermark: false,
    isSupportVibrate: false,
  });
  expect(JSON.parse(info.data.copInfo as string).ad_video_ratios).toMatch(/^100(;100){15}$/);
  expect(pasted.data).toMatchObject({ code: 0, clipboardData: null });
  expect(copied.data).toEqual({ code: 1, msg: '保存成功', clipboardData: '蛋', userData: 'mine' });
  expect(run.host.clipboard).toBe('蛋');
});

test('what never gets ready keeps the game waiting for three seconds, no longer', () => {
  const run = new SdkRun();
  expect(QVSDK.isAllowStartGame()).toBe(false);
  sdk().channelInfo.addPreparationFlag('never');
  run.send('/c/setVersion');
  run.pass(2.9);
  expect(QVSDK.isAllowStartGame()).toBe(true);
  expect(paths(run)).toEqual([]);
  run.pass(5);
  expect(paths(run)).toEqual(['/c/channelInfoResult']);
});

test.each([
  ['{"cmd":', '请仔细阅读文档'],
  ['null', '请仔细阅读文档'],
  ['{"data":{}}', 'cmd为空'],
  ['{"cmd":"constructor"}', '未检测到[constructor]监听器'],
  ['{"cmd":"/c/getUserData"}', '未检测到[/c/getUserData]监听器'],
])('%s is taken, complained of and not answered', (text, complaint) => {
  const run = SdkRun.loaded();
  expect(QVSDK.sendMsgToSdk(text)).toBe('{"ret":true}');
  expect(run.host.complaints.at(-1)).toContain(complaint);
  expect(paths(run)).toEqual(['/c/channelInfoResult']);
});

test('a second start is refused, so that nothing is answered twice', () => {
  const run = SdkRun.loaded();
  expect(QVSDK.initQvsdk('null')).toBe('{"ret":false}');
  expect(run.send('/c/getBaseChannelInfo')).toHaveLength(1);
});

test('a device keeps its id, and no log shows it or a gift code', () => {
  const settings = { GAME_ID: 7, SDK_COP_GAME_ID: 12, SDK_COP_CHANNEL_ID: 34, SDK_DEBUG_MODE: 3 };
  const first = SdkRun.loaded(settings);
  const { uuid, isNewUser } = first.last('/c/channelInfoResult')!;
  expect([uuid, isNewUser]).toEqual([expect.stringMatching(/^12_[\w-]{22}_34$/), true]);
  expect(first.host.storage.get('mUserId_7')).toBe(uuid);

  const log = vi.spyOn(TestHost.prototype, 'log');
  const run = SdkRun.loaded(settings, first.host.storage.texts);
  expect(run.last('/c/channelInfoResult')).toMatchObject({ uuid, isNewUser: false });
  for (let i = 0; i < 60; i++) run.send('/c/useCdkey', { userId: uuid, cdkStr: 'a"SECRET' });
  const written = JSON.stringify([log.mock.calls, sdk().getSdkCommunicationLog()]);
  log.mockRestore();
  expect(sdk().getSdkCommunicationLog()).toHaveLength(100);
  expect(written).toContain('/c/useCdkey');
  expect(written).not.toContain('SECRET');
  expect(written).not.toContain(uuid);
});

test('a plain build asks nobody anything', () => {
  const run = SdkRun.loaded();
  for (const cmd of ['useCdkey', 'checkTimeChange', 'userLogin', 'getRankData'])
    run.send(`/c/${cmd}`);
  run.pass(100);
  run.hideFor(100);
  expect(run.host.http.requests).toEqual([]);
  expect(run.last('/c/useCdkey')).toEqual({ code: 0, message: '请求超时' });
  expect(run.last('/c/getRankDataResult')).toMatchObject({ code: 1 });
});

test('a game that embeds the SDK gets results and the start at its receiver', () => {
  prepareSdk();
  const host = new TestHost();
  setHost(host);
  const receiver = (QVSDK.hostReceiver = vi.fn());
  QVSDK.InitSdk('id');
  QVSDK.SendMsgToSdk('{"cmd":"/c/getBaseChannelInfo"}');
  host.clock.advance(3);
  QVSDK.hostReceiver = null;
  const [response, init, ...rest] = receiver.mock.calls;
  expect(JSON.parse(JSON.parse(response[2]).res).response).toContain('getBaseChannelInfoResult');
  const started = { callbackId: 'id', type: 'init', res: '{"bSuccess":true}' };
  expect(init).toEqual(['QVSdkHandler', 'InitCallback', JSON.stringify(started)]);
  expect(rest).toEqual([]);
});

test('the bus goes by priority, past a listener that throws, and up to the first answer', () => {
  new SdkRun();
  const heard: string[] = [];
  const note = (name: string) => () => void heard.push(name);
  bus().addListener('x', -1, note('first of two'));
  bus().once('x', 1, note('once'));
  bus().addListener('x', -1, (event) => event.setReturnValue(false));
  bus().addListener('x', -1, note('too late'));
  bus().addListener('x', -2, note('off'));
  bus().addListener('x', 10, () => JSON.parse('{'));
  bus().addListener('x', 5, (event) => event.setReturnValue(null));
  expect([bus().dispatchWithReturn('x'), bus().dispatchWithReturn('x')]).toEqual([false, false]);
  expect(heard).toEqual(['once', 'first of two', 'first of two']);
});

test.each([
  [0, []],
  [1, ['warn', 'error']],
  [2, ['log', 'warn', 'error']],
])('debug mode %d lets the game print %j', (SDK_DEBUG_MODE, levels) => {
  const log = vi.spyOn(TestHost.prototype, 'log');
  new SdkRun({ SDK_DEBUG_MODE: String(SDK_DEBUG_MODE) });
  log.mockClear();
  for (const level of ['log', 'warn', 'error'] as const) getHost().log(level, 'text');
  expect(log.mock.calls.map(([level]) => level)).toEqual(levels);
  log.mockRestore();
});

test("the SDK's own console is closed at debug mode 0 alone, whoever sets the mode", () => {
  const log = vi.spyOn(TestHost.prototype, 'log');
  const run = new SdkRun({ SDK_DEBUG_MODE: '0' });
  const linesOf = (i_sdk_debug_mode?: string) => {
    run.configure({ i_sdk_debug_mode });
    log.mockClear();
    run.send('/c/clickNativeAdv');
    bus().dispatch('x');
    return log.mock.calls.length;
  };
  bus().addListener('x', -1, () => JSON.parse('{'));
  expect(linesOf()).toBe(0);
  const few = linesOf('1');
  expect(few).toBeGreaterThan(0);
  expect(linesOf('3')).toBeGreaterThan(few);
  expect(linesOf()).toBe(0);
  log.mockRestore();
});

test('panels are fetched when one is to be shown, and what was asked meanwhile keeps its order', async () => {
  new SdkRun();
  const facade = sdk().moduleCheckerManager;
  const drawn: unknown[][] = [];
  const draw =
    (name: string) =>
    (...args: unknown[]) =>
      drawn.push([name, ...args]);
  const panel = { showMsgTip: draw('tip'), close: draw('close'), refreshDebugInfo: draw('info') };
  const source = vi.fn(async () => panel as unknown as IMCPanel);
  facade.panelSource = source.mockRejectedValueOnce(new Error('offline'));
  facade.closePanel();
  facade.removeDebugInfo('none');
  expect(source).not.toHaveBeenCalled();

  const onError = vi.fn();
  facade.showNationInter({ nationData: {}, onError } as never);
  await vi.waitFor(() => expect(onError).toHaveBeenCalledOnce());

  facade.showMsgTip('好');
  facade.closePanel();
  facade.addDebugInfo('key', '已开启');
  await vi.waitFor(() => expect(drawn).toEqual([['tip', '好'], ['close'], ['info', '已开启']]));
  expect(source).toHaveBeenCalledTimes(2);
});

test('the sections of the debug panel stand in a fixed order', () => {
  new SdkRun();
  const order = ['cop', 'statistics', 'channelInfo', 'config', 'ads'] as const;
  for (const text of order) debugSections[text] = (): PanelItem[] => [{ type: 'label', text }];
  expect(
    sdk()
      .moduleCheckerManager.collectionConfig()
      .map(({ text }) => text),
  ).toEqual(order);
});

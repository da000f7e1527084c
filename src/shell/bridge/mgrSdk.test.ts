import { beforeEach, expect, test, vi } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { app, type TestHost } from '@/engine';
import { above, provideAbove } from '../above';
import { mgrCop } from '../tables/mgrCop';
import { FakeSdk } from './FakeSdk';
import { mgrChannel } from './mgrChannel';
import { mgrNative } from './mgrNative';
import { mgrSdk } from './mgrSdk';
import { mgrVideoRecorder } from './mgrVideoRecorder';

let sdk: FakeSdk;
let host: TestHost;
const nextTick = () => play(host, 1 / 60);

beforeEach(async () => {
  sdk = new FakeSdk();
  host = await startHeadless();
});

test('answers come with the next tick, in their order, never within the command that caused them', async () => {
  const heard: string[] = [];
  app.events.on('MSG_SDK_SHARE_RESULT', ({ userData }) => {
    heard.push(userData);
    if (userData === 'first') mgrSdk.openShare('', 'again');
  });
  sdk.onCommand = ({ cmd, data }) => {
    if (cmd === '/c/openShare') sdk.answer('/c/shareResult', { code: 1, ...data });
  };
  mgrSdk.openShare('', 'first');
  mgrSdk.openShare('', 'second');
  expect(heard).toEqual([]);
  await nextTick();
  expect(heard).toEqual(['first', 'second']);
  await nextTick();
  expect(heard).toEqual(['first', 'second', 'again']);
});

test('the game bears an SDK that talks nonsense, breaks down or is not there', async () => {
  for (const text of ['null', '', 'not JSON', '{"cmd":"/c/unheardOf"}', '{"cmd":"/c/shareResult"}'])
    sdk.answerText(text);
  await nextTick();
  sdk.onCommand = () => {
    throw new Error('broken');
  };
  expect(mgrSdk.openAdv(4)).toBe(false);
  mgrNative.controller = null;
  expect(mgrNative.isAllowStartGame()).toBe(true);
  expect(mgrSdk.openAdv(4)).toBe(false);
});

test('a native host may wrap its answers in Base64 or not', async () => {
  const onLifeCycle = vi.fn();
  app.events.on('MSG_SDK_LIFE_CYCLE', onLifeCycle);
  const text = JSON.stringify({ cmd: '/c/lifeCycle', data: { lifeCycle: '暂停' } });
  const { JAVACALLBACK } = globalThis as unknown as Record<string, (text: string) => void>;
  JAVACALLBACK(text);
  JAVACALLBACK(Buffer.from(text).toString('base64'));
  await nextTick();
  expect(onLifeCycle.mock.calls).toEqual([[{ lifeCycle: '暂停' }], [{ lifeCycle: '暂停' }]]);
});

test('commands are spelled as the SDK knows them', () => {
  expect(sdk.heard[0]).toEqual({ cmd: '/c/getBaseChannelInfo' });
  sdk.heard.length = 0;
  mgrSdk.bInit = false;
  mgrSdk.openShare();
  expect(sdk.heard).toEqual([]);
  mgrSdk.onLoadingComplete();
  mgrSdk.openAdv('4', '{"adEventId":"a"}', '40000');
  mgrSdk.closeAdv(2);
  mgrSdk.recordGameVideo('start', true, 60);
  mgrSdk.useCdk('ABC');
  expect(sdk.heard).toEqual([
    { cmd: '/c/setVersion', data: { patchPid: '', patchChannel: '', patchHash: '' } },
    { cmd: '/c/openAdv', data: { advId: '4', userData: '{"adEventId":"a"}', tag: '40000' } },
    { cmd: '/c/closeAdv', data: { advId: 2 } },
    {
      cmd: '/c/recorderGameVideo',
      data: { action: 'start', isRecordVoice: true, durationTime: 60, clipTime: 0 },
    },
    { cmd: '/c/useCdkey', data: { userId: '0', cdkStr: 'ABC', channelId: '' } },
  ]);
});

test('every report is a flat list of texts that ends with the guide flag', () => {
  const last = () => sdk.last('/c/postTallyhub');
  mgrSdk.statisOnStageEnd(5, 0, '重来');
  expect(last()).toEqual(['levelComplete', '5', '0', '重来', '0', '0', '0', '0', '0', '0']);
  mgrSdk.statisCommonEvent(27002, '关注奖励');
  expect(last()).toEqual(['commonEvent', '27002', '关注奖励', '0', '0']);
  mgrSdk.statisVideoPointEvent('video_vGameTipDialog_tip', 1);
  expect(last()).toEqual(['videoPointEvent', '40000', '1', '0']);
  mgrSdk.statisVideoPointEvent('unknown', 2);
  expect(last()).toEqual(['videoPointEvent', '0', '2', '0']);

  const count = sdk.heard.length;
  mgrSdk.statisOnAddItemAmount(1, -3, '55010');
  expect(sdk.heard).toHaveLength(count);
  mgrCop.setRemoteValue('b_open_statics_item', '1');
  const { guide } = above;
  provideAbove({ guide: { ...guide, isGuiding: () => true } });
  mgrSdk.statisOnAddItemAmount(1, -3, '55010');
  provideAbove({ guide });
  expect(last()).toEqual(['coinChange', '1', '0', '3', '55010', '1']);
});

test('a report tells the log what it was told only while somebody looks for faults', () => {
  const log = vi.spyOn(host, 'log');
  const words = () => log.mock.calls.map(([, text]) => text);
  mgrSdk.statisOnStageStart('map008', '开始关卡');
  expect(words()).toEqual(['mgrSdk:statisOnStageStart(stageName)', 'mgrSdk:postTallyhub(data)']);
  mgrSdk.DEBUG = false;
  log.mockClear();
  mgrSdk.statisOnStageStart('map008', '开始关卡');
  mgrSdk.DEBUG = true;
  expect(words()).toEqual(['mgrSdk:postTallyhub(data)']);
});

test("the channel's information reaches everybody, also when its settings can't be read", async () => {
  sdk.answer('/c/channelInfoResult', {
    copInfo: 'broken',
    appName: '4399minigame',
    uuid: 'u7',
    is4399Watermark: true,
    isSupportFindMinigames: true,
  });
  await nextTick();
  expect(mgrSdk.uuid).toBe('u7');
  expect(mgrChannel.isChannel4399()).toBe(true);
  expect(mgrChannel._is4399Watermark).toBe(true);
  expect(mgrChannel.canShowFindMe()).toBe(false);
  expect(mgrChannel.getInterPushConfig()).toEqual([]);
});

test('remote values hide the local ones, composite ones are taken apart', () => {
  expect(mgrCop.get('alert_order_sign')).toBe('1');
  mgrCop.onReceiveSdkCop(
    '{"alert_orders":"0","jump_other_game_switchs":"5;","ad_flag_style":"12px"}',
  );
  expect(mgrCop.get('alert_order_sign')).toBe('0');
  expect(mgrCop.getNumberValue('b_open_jump_other_game_number1')).toBe(5);
  expect(mgrCop.get('b_open_jump_other_game_number2')).toBe('');
  expect(mgrCop.getNumberValue('ad_flag_style')).toBe(12);
  expect(mgrCop.get('ad_int_cd_group')).toBe('30');
  expect(mgrCop.getNumberValue('toString')).toBe(0);
});

test('a film of the screen may be shared once the recorder says that it is long enough', async () => {
  const answer = async (code: number) => {
    sdk.answer('/c/recorderGameVideoResult', { code, action: '' });
    await nextTick();
  };
  mgrVideoRecorder.tryStartRecordGameVideo();
  expect(mgrVideoRecorder.getRecordStatus()).toBe(mgrVideoRecorder.PRE_RECORD);
  await answer(1);
  await play(host, 10);
  await answer(2);
  await play(host, 10);
  await answer(3);
  await play(host, 4);
  await answer(4);
  expect(mgrVideoRecorder.canVideoShare()).toBe(false);
  await answer(3);
  await play(host, 2);
  await answer(4);
  expect(mgrVideoRecorder.canVideoShare()).toBe(true);
});

test('a gift code gives its items; a wrong one says why', async () => {
  const addItemAmount = vi.fn();
  const showMsgTip = vi.fn();
  const { player, tip } = above;
  provideAbove({ player: { ...player, addItemAmount }, tip: { ...tip, showMsgTip } });
  const items = vi.fn();
  app.events.on('MSG_SDK_USE_CDK_SUCCESSFUL', items);
  sdk.answer('/c/useCdkey', { code: 1, data: [[1, 30], { itemId: 7, amount: 5 }, 'x', [2, -4]] });
  sdk.answer('/c/useCdkey', { code: 0, message: '兑换码无效' });
  await nextTick();
  provideAbove({ player, tip });
  expect(addItemAmount.mock.calls).toEqual([
    [1, 30, 'cdk'],
    [7, 5, 'cdk'],
  ]);
  expect(items).toHaveBeenCalledOnce();
  expect(showMsgTip).toHaveBeenCalledWith('兑换码无效');
});

import { expect, test, vi } from 'vitest';
import { TestHost } from '@/engine';
import { MOODS } from '../../../testing/LocalServer';
import { PanelRun } from '../../../testing/PanelRun';
import { type Settings, serve, timeOutFor } from '../../../testing/SdkRun';
import { sdk } from '../../run';

async function openPanel(settings?: Settings): Promise<PanelRun> {
  const run = await new PanelRun('2x', settings).ready();
  run.tapCode('rrlrrlrr');
  return run;
}

test('the test mode needs a user, and says on the screen that it is on', async () => {
  const run = await openPanel();
  run.press('切换数据上传模式..');
  run.tap('测试模式 ( 用户id:)');
  run.tap('好的');
  expect(run.sees('当前数据上传模式:正式模式')).toBe(true);
  run.write('labelPostTestModeUserId', 'abc');
  run.press('切换数据上传模式..');
  run.tap('测试模式 ( 用户id:abc)');
  expect(run.texts()).toEqual(
    expect.arrayContaining(['当前数据上传模式:测试模式', '数据上传已开启测试模式\n测试用户id:abc']),
  );
});

test('template, city and strategy are those of the next request and merge', async () => {
  const server = await serve();
  const run = await openPanel({
    SDK_COP_ADDR: server.url('/getdata/'),
    SDK_COP_GAME_ID: 1,
    SDK_COP_STRATEGY_SETTING: { bold: { answer: '42' } },
  });
  run.press('切换开关');
  expect(run.sees('请先设置 模板id')).toBe(true);
  run.write('inputCopTemplate', 'a&b');
  run.press('切换开关');
  run.press('选择城市..');
  run.tap('506_绍兴', { y: 170 });
  run.tap('加载其他城市...');
  run.tap('201_上海');
  run.press('策略选择');
  run.tap('bold');
  run.press('重新请求cop');
  run.tap('知道了');
  await run.settle();
  expect(server.heardAt('/getdatadebug')).toMatchObject([
    { query: { zoneid: '201', templateId: 'a&b' } },
  ]);
  run.press('生效cop');
  expect(run.panels.getItemText('labelCop')).toContain('\n[answer] = [42]\n');
});

test('the debug mode can be changed, a logged message read whole, and the game told', async () => {
  const log = vi.spyOn(TestHost.prototype, 'log');
  const run = await openPanel({ SDK_DEBUG_MODE: '0' });
  expect(run.sees('SDK log 开关：(已开启)')).toBe(true);
  run.press('切换调试模式');
  expect(log).not.toHaveBeenCalled();
  run.tap('3: 开启各模块的DEBUG + log + warn + error');
  expect(run.sees('i_sdk_debug_mode=[3]')).toBe(true);
  run.press('跳过新手引导');
  run.press('打开');
  expect(log).toHaveBeenCalled();
  log.mockRestore();
  expect(run.results.slice(-2)).toEqual([
    { cmd: '/c/jumpNewGuide', data: {} },
    { cmd: '/c/showPointDebugInfo', data: { state: 1 } },
  ]);
  run.press('查看...');
  run.tap('0: /c/setVersion');
  run.tap('{"cmd":"/c/setVersion"}');
  expect(run.sees('完整内容')).toBe(true);
});

test.each([
  ['well', { code: 1 }, '验证通过'],
  ['well', { code: 0, msg: '不认识' }, '验证失败\n不认识'],
  ['well', { code: 2 }, '验证失败\n位置错误'],
  ...MOODS.map((mood) => [mood, { code: 1 }, '验证失败\n'] as const),
] as const)('a %s white list that says %j', async (mood, reply, verdict) => {
  const server = await serve(mood);
  server.replies['/list'] = reply;
  const run = await openPanel({ SDK_WHITE_LIST_URL: server.url('/list'), ...timeOutFor(mood) });
  sdk().channelInfo.getChannelOpenIdFunc = (done) => done('a&b');
  run.press('验证');
  await run.settle();
  expect(run.texts()).toContainEqual(expect.stringContaining(verdict));
  run.tap('知道了');
  expect(run.all('/c/checkDebugWhiteUserResult')).toHaveLength(verdict === '验证通过' ? 1 : 0);
  if (mood === 'well')
    expect(server.heard[0].query).toMatchObject({ openId: 'a&b', platform: 'H5' });
});

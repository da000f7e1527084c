import { expect, test } from 'vitest';
import { LATE, type LocalServer, type Mood } from '../../testing/LocalServer';
import { SdkRun, serve, timeOutFor } from '../../testing/SdkRun';
import { sdk } from '../run';
import { QVConfig } from './QVConfig';

const PATH = '/getdata/';

const settingsFor = (server: LocalServer) => ({
  SDK_COP_ADDR: server.url(PATH),
  SDK_COP_GAME_ID: 12,
  SDK_COP_CHANNEL_ID: 34,
  SDK_COP_VERSION: 5,
});

async function ask(mood: Mood, stored?: [string, string][]) {
  const server = await serve(mood);
  server.replies[PATH] = { b_open_energy: '1', i_net_timeout: '4000ms' };
  const run = SdkRun.loaded({ ...settingsFor(server), ...timeOutFor(mood) }, stored);
  expect(run.results).toEqual([]);
  await run.settle();
  run.pass(0.02);
  return { server, run };
}

const copOf = (run: SdkRun, cmd: string) => JSON.parse(run.last(cmd)!.copInfo as string);

test("the server's values reach the game with the channel's information, and the SDK itself", async () => {
  const { server, run } = await ask('well', [['mUserId_0', '12_plain_34']]);
  expect(server.heard[0].query).toEqual({
    gameid: '12',
    qudao: '34',
    version: '5',
    uid: '12_plain_34',
  });
  const cop = { b_open_energy: '1', b_open_may_day_stage: '1', cop_game_id: '12' };
  expect(copOf(run, '/c/channelInfoResult')).toMatchObject(cop);
  expect(copOf(run, '/c/copInfoResult')).toMatchObject(cop);
  expect(QVConfig.get('i_net_timeout')).toBe(4000);
});

test('an id that the server could not read is not sent', async () => {
  const { server } = await ask('well', [['mUserId_0', '12_with-dash_34']]);
  expect(server.heard[0].query.uid).toBe('');
});

test("what the server empties is empty, and the device's own name for the game stays", async () => {
  const server = await serve();
  server.replies[PATH] = { i_sdk_phone_vibrate: 'nil', s_sdk_tallyhub_game_id: '8' };
  const settings = { ...settingsFor(server), GAME_ID: 7, SDK_PHONE_VIBRATE: 1 };
  const run = SdkRun.loaded(settings);
  await run.settle();
  run.pass(0.02);
  expect(run.last('/c/channelInfoResult')!.isSupportVibrate).toBe(false);
  run.hideFor(1);
  const kept = [...run.host.storage.texts.keys()];
  expect(kept.filter((key) => key.includes('record_'))).toContain('QVStatisManager_record_7');
  expect(kept.join()).not.toContain('_8');
});

test.each<Mood>(['refusing', 'silent', 'failing', 'late'])(
  'with a %s server the game gets the defaults, and the values when it is well again',
  async (mood) => {
    const { server, run } = await ask(mood);
    if (mood === 'late') await new Promise((done) => setTimeout(done, LATE));
    expect(copOf(run, '/c/channelInfoResult').ad_video_ratios).toContain('100');
    expect(run.all('/c/copInfoResult')).toEqual([]);
    expect(run.rows(4)).toEqual([expect.arrayContaining(['filed', 'timeout'])]);

    await server.setMood('well');
    run.pass(29);
    expect(run.host.http.requests).toHaveLength(1);
    run.configure({ i_net_timeout: 5000 });
    run.pass(1);
    await run.settle();
    expect(copOf(run, '/c/copInfoResult').b_open_energy).toBe('1');
    run.pass(100);
    expect(run.host.http.requests).toHaveLength(2);
  },
);

test('nonsense leaves the defaults, and is not asked for again', async () => {
  const { run } = await ask('babbling');
  run.pass(100);
  expect(run.host.http.requests).toHaveLength(1);
  expect(copOf(run, '/c/copInfoResult').ad_video_ratios).toContain('100');
});

test.each<[string, unknown, unknown]>([
  ['s_sdk_cdk_url', 'https://other.example/cdk', 'https://other.example/cdk'],
  ['s_sdk_cdk_url', 'nil', ''],
  ['s_sdk_cdk_url', 'http://other.example/cdk', 'https://built.example'],
  ['s_sdk_portal_host', 'evil.example', ''],
  ['s_sdk_lan_debug_address', 'wss://evil.example', ''],
  ['s_sdk_panel_code', 'r', 'rrlrrlrr'],
  ['s_sdk_tallyhub_game_id', '8', '0'],
  ['i_net_timeout', 'soon', 5000],
  ['i_net_timeout', 'nil', ''],
  ['t_sdk_common_event_ids', '{"open_cdk":"9"}', { open_cdk: '9' }],
  ['t_sdk_common_event_ids', { open_cdk: '9' }, { open_cdk: '9' }],
  ['t_sdk_common_event_ids', '{broken', ''],
])('a remote %s of %j reads as %j, until the server drops it', (key, value, expected) => {
  const run = new SdkRun({ SDK_CDK_URL: 'https://built.example' });
  const built = QVConfig.get(key);
  run.configure({ [key]: value });
  expect(QVConfig.get(key)).toEqual(expected);
  run.configure({});
  expect(QVConfig.get(key)).toEqual(built);
});

test('a remote "__proto__" is a key like any other', () => {
  new SdkRun().configure(JSON.parse('{"__proto__":{"i_sdk_adv_all_launch_cd":9}}'));
  expect(QVConfig.getConfig().i_sdk_adv_all_launch_cd).toBeUndefined();
});

test("a tester's city, template and strategy hold from the next start on, and are shown", async () => {
  const server = await serve();
  const t_sdk_cop_strategy_setting = JSON.stringify({ mild: { b_open_energy: '0' } });
  server.replies['/getdatadebug'] = { b_open_energy: '1', t_sdk_cop_strategy_setting };
  const { host } = new SdkRun();
  sdk().copManager.setSimulateCityId(2115);
  sdk().copManager.setSimulateTemplateId('a&b');
  sdk().copManager.setUseStrategyName('mild');

  const run = new SdkRun(settingsFor(server), host.storage.texts);
  await run.settle();
  expect(run.host.http.requests[0].url).toMatch(/&carrierid=0&zoneid=2115&templateId=a%26b$/);
  expect(sdk().copManager.get('b_open_energy')).toBe('0');
  const { debugInfos } = sdk().moduleCheckerManager;
  await expect.poll(() => debugInfos.get('cop')).toContain('2115_成都');
  expect(debugInfos.size).toBe(3);
});

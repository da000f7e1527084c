import { describe, expect, test, vi } from 'vitest';
import { LATE, MOODS, type Mood } from '../../testing/LocalServer';
import { SdkRun, serve, timeOutFor } from '../../testing/SdkRun';
import { QVModuleUserData } from './QVModuleUserData';
import { QVSdkModuleLoader } from './QVSdkModuleLoader';

/** One server plays redeeming, clock and cloud. */
async function start(mood: Mood, reply: string | object = '') {
  const server = await serve(mood);
  server.replies['/'] = reply;
  const url = server.url('/');
  const run = SdkRun.loaded({
    SDK_CDK_URL: url,
    SDK_COMMON_CHECKTIME_URL: url,
    SDK_USER_DATA_SAVE_URL: url,
    SDK_USER_DATA_GET_URL: url,
    ...timeOutFor(mood),
  });
  QVSdkModuleLoader.load(new QVModuleUserData(1));
  return { server, run };
}

test.each(MOODS)('each request to a %s server is answered once, as a failure', async (mood) => {
  const { run } = await start(mood, { code: '0', message: '[[7,3]]' });
  for (const cmd of ['useCdkey', 'checkTimeChange', 'saveUserData', 'getUserData'])
    run.send(`/c/${cmd}`);
  await run.settle();
  if (mood === 'late') await new Promise((done) => setTimeout(done, LATE));
  expect(run.all('/c/useCdkey')).toEqual([{ code: 0, message: '请求超时' }]);
  expect(run.all('/c/checkTimeChangeResult')).toEqual([
    { bChange: true, serverTime: 0, timeDeferenceLimit: 300000 },
  ]);
  expect(run.all('/c/saveUserDataResult')).toMatchObject([{ code: 0 }]);
  expect(run.all('/c/getUserDataResult')).toMatchObject([{ code: 0, userData: {} }]);
});

test.each([
  ['{"code":"0","message":"[[7,3]]"}', 1, [[7, 3]], '兑换成功'],
  ['{"code":"0","message":"[["7","3"]]"}', 1, [['7', '3']], '兑换成功'],
  ['{"code":"1","message":"已使用"}', 0, [], '已使用'],
  ['{"code":"2","message":"message \\"0\\" [x]"}', 0, [], 'message "0" [x]'],
])('a gift code that gets %s', async (reply, code, data, message) => {
  const { server, run } = await start('well', reply);
  run.send('/c/useCdkey', { userId: 'me', cdkStr: 'A&B=蛋 +', channelId: '' });
  await run.settle();
  expect(server.heard[0].query).toEqual({
    userId: 'me',
    cdkStr: 'A&B=蛋 +',
    appId: '0',
    channelId: '',
  });
  expect(run.last('/c/useCdkey')).toEqual({ code, data, message });
  expect(run.rows(7)[0][4] === '1').toBe(code === 1);
});

test.each([
  [299, false],
  [-301, true],
])('a clock that is %d s off counts as changed: %s', async (seconds, bChange) => {
  const { server, run } = await start('well');
  const serverTime = (run.host.clock.now() + seconds) * 1000;
  server.replies['/'] = `${serverTime}\n`;
  run.send('/c/checkTimeChange');
  await run.settle();
  expect(run.last('/c/checkTimeChangeResult')).toMatchObject({ bChange, serverTime });
});

test('the cloud, where it is switched on, gives back the text that it got', async () => {
  const userData = '{"name":"a&b+c"}';
  const { server, run } = await start('well', { code: 0, data: userData });
  run.send('/c/saveUserData', { userData });
  await run.settle();
  run.send('/c/getUserData');
  await run.settle();
  const { userId, data } = Object.fromEntries(new URLSearchParams(server.heard[0].body));
  expect([userId, data]).toEqual([server.heard[1].query.userId, userData]);
  expect(run.last('/c/saveUserDataResult')).toEqual({ code: 1, msg: '存档成功' });
  expect(run.last('/c/getUserDataResult')).toMatchObject({ code: 1, userData });
});

describe('the portal', () => {
  const SCRIPT = `globalThis.h5api = {
    isLogin: () => true,
    login: (done) => done({ uId: 7 }),
    share() {},
    getUserAvatar: (id) => 'face' + id,
    submitRanking: (score, done) => done({ code: score > 0 ? 10000 : 10001 }),
    getRanking: (done) => done({ code: 10000, data: { list: [
      { rank: 1, uId: '7', userName: '我', score: 9 }, { rank: 2 }, null, { rank: -1, uId: 8 },
    ] } }),
  }`;
  const COMMANDS = ['userLogin', 'userIsLogin', 'openShare', 'getRankData', 'saveRankData'];

  async function open(mood: Mood) {
    const server = await serve(mood);
    server.replies['/h5mini-2.0/h5api-interface.php'] = SCRIPT;
    return SdkRun.loaded({ SDK_PORTAL_HOST: server.host });
  }

  function codesOfAllCommands(run: SdkRun) {
    run.pass(3.1);
    run.results.length = 0;
    for (const cmd of COMMANDS) run.send(`/c/${cmd}`, { score: 5 });
    run.pass(3.1);
    return run.results.map(({ data }) => data.code);
  }

  test('whose script comes late is waited for, and then serves login, share and board', async () => {
    const run = await open('late');
    run.send('/c/userIsLogin');
    run.pass(1);
    expect(run.results).toEqual([]);
    await run.settle();
    run.pass(0.15);
    expect(run.last('/c/channelInfoResult')).toMatchObject({ is4399Watermark: true });
    expect(run.all('/c/userIsLoginResult')).toEqual([{ code: 1 }]);
    expect(run.send('/c/getRankData')[0].data.list).toEqual({
      1: '{"headUrl":"face7","nickName":"我","userId":"7","score":9,"selfFlag":true}',
      2: expect.stringContaining('"userId":0,"score":0,"selfFlag":false'),
    });
    expect(run.send('/c/saveRankData', { score: 0 })[0].data.code).toBe(0);
    expect(codesOfAllCommands(run)).toEqual([1, 1, 1, 1, 1]);
  });

  test.each<Mood>(['refusing', 'silent', 'failing', 'babbling'])(
    'that is %s is not played by a guest',
    async (mood) => {
      const run = await open(mood);
      if (mood !== 'silent') await run.settle();
      expect(codesOfAllCommands(run)).toEqual([0, 0, 0, 0, 0]);
    },
  );

  test('that calls back twice, or throws after it has called back, is answered for once', async () => {
    const server = await serve();
    const twice = (answer: string) => `(done) => { done(${answer}); done(${answer}); throw 1; }`;
    server.replies['/h5mini-2.0/h5api-interface.php'] = `globalThis.h5api = {
      isLogin: () => false,
      login: ${twice('{ uId: 7 }')},
      share() {},
      submitRanking: (score, done) => (${twice('{ code: 10000 }')})(done),
      getRanking: ${twice('{ code: 10000, data: { list: [] } }')},
    }`;
    const run = SdkRun.loaded({ SDK_PORTAL_HOST: server.host });
    await run.settle();
    expect(codesOfAllCommands(run)).toEqual([1, 1, 1, 1, 0]);
  });

  test('says the same of a guest who has logged in, whichever way it is asked', () => {
    const run = SdkRun.loaded();
    const isLoggedIn = () => {
      run.send('/c/userIsLogin');
      run.pass(0.2);
      return run.last('/c/userIsLoginResult')!.code;
    };
    expect(isLoggedIn()).toBe(0);
    expect([run.send('/c/userLogin')[0].data.code, isLoggedIn()]).toEqual([1, 1]);
  });

  test.each([
    ['throws', () => JSON.parse('{'), [0, 0, 0, 0, 0]],
    ['never calls back', () => {}, [1, 0]],
  ])('that %s breaks nothing', (_, call, codes) => {
    const run = SdkRun.loaded();
    vi.stubGlobal('h5api', new Proxy({}, { get: () => call }));
    expect(codesOfAllCommands(run)).toEqual(codes);
  });
});

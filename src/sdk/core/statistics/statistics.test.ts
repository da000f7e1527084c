/*
 * Runs the SDK against a local server and checks which rows arrive there, in which batches and
 * order, and which are kept in storage instead. Most tests go through `start`, which leaves a
 * settled run whose game start has already been tried, so the first request heard is usually that
 * one. They then post numbered events, let time pass with `tick` and read the numbers back with
 * `numbersOf`. A restart is played by a second `SdkRun` that is given the stored texts of the
 * first.
 */
import { expect, test } from 'vitest';
import { type LocalServer, MOODS, type Mood } from '../../testing/LocalServer';
import { SdkRun, type Settings, serve, timeOutFor } from '../../testing/SdkRun';
import { sdk } from '../run';
import type { StatisItem } from './StatisUploader';

const IDS = { GAME_ID: 77, SDK_COP_VERSION: 5, SDK_COP_CHANNEL_ID: 34, SDK_VERSION: 'v' };
/**
 * The order in which the rows carry them: SDK_COP_VERSION, SDK_VERSION, SDK_COP_CHANNEL_ID.
 */
const VERSIONS = ['5', 'v', '34'];

/**
 * The server has to come first, because its address goes into the settings. `more` is spread
 * behind the defaults and can replace them. The settings are handed back for tests that start a
 * second run.
 */
async function start(mood: Mood = 'well', more: Settings = {}) {
  const server = await serve(mood);
  const settings = { ...IDS, SDK_TALLYHUB_URL: server.url('/'), ...more };
  const run = SdkRun.loaded({ ...settings, ...timeOutFor(mood) });
  await run.settle();
  return { server, run, settings };
}

/**
 * One inner list is the body of one request, so the lengths show how the rows were cut into
 * batches.
 */
const batchesOf = (server: LocalServer): StatisItem[][] =>
  server.heard.map(({ body }) => JSON.parse(body));
/**
 * Rows of common events carry their id at index 3, behind the time, the uuid and an empty text.
 * Other rows, such as that of the start, are left out.
 */
const numbersOf = (items: StatisItem[]) =>
  items.filter(({ typeid }) => typeid === '77-7').map(({ updata }) => Number(updata[3]));
/**
 * The end is not included: `upTo(600, 100)` gives the 500 numbers from 100 to 599.
 */
const upTo = (count: number, from = 0) => Array.from({ length: count - from }, (_, i) => from + i);

function post(run: SdkRun, numbers: number[]): void {
  for (const n of numbers) run.send('/c/postTallyhub', ['commonEvent', n]);
}

/**
 * Settling after each step lets an upload end before the next five seconds pass; otherwise several
 * steps could fall into one upload.
 */
async function tick(run: SdkRun, times = 1): Promise<void> {
  for (let i = 0; i < times; i++) {
    run.pass(5);
    await run.settle();
  }
}

// Each case is the event, its table and the columns behind the three common ones. The '0' after
// 'e' in the row of `levelComplete` is the level's duration: no `levelStart` came before it. A
// null, like a missing value, becomes an empty text.
test.each<[unknown[], number, string[]]>([
  [['commonEvent', 1001, '0', null, '1'], 7, ['1001', '0', '', ...VERSIONS, '1']],
  [['commonEvent', 'x'], 7, ['x', '', '', ...VERSIONS]],
  [['levelStart', 'L', '开始', '0'], 8, ['L', '开始', ...VERSIONS, '0']],
  [
    ['levelComplete', 'L', '1', '成功', ...'abcde', 'g'],
    9,
    ['L', '1', '成功', ...'abcde', '0', ...VERSIONS, 'g'],
  ],
  [['coinChange', '7', '1', '3', 'cdk', '0'], 5, ['7', '1', '3', 'cdk', ...VERSIONS, '0']],
  [['itemBuy', '2', '1', 'why', '0'], 10, ['2', '1', 'why', ...VERSIONS, '0']],
  [['buyAction', 'what', '2', '1', '0'], 11, ['what', '2', '1', ...VERSIONS, '0']],
  [['videoPointEvent', 'tag', '2', '0'], 12, ['tag', '2', ...VERSIONS, '0']],
])('%j is a row of table %d', (event, type, columns) => {
  const run = SdkRun.loaded(IDS);
  expect(run.send('/c/postTallyhub', event)[0].data.code).toBe(1);
  // A time zone can shift the day, the hour and the minutes, so only the seconds are fixed.
  const time = expect.stringMatching(/^2023-11-1\d \d\d:\d\d:20$/);
  expect(run.rows(type)).toEqual([[time, sdk().channelInfo.uuid, '', ...columns]]);
});

test('the start goes out at once, the rest in batches of a hundred, one at a time', async () => {
  const { server, run } = await start();
  const [{ typeid, updata }] = batchesOf(server)[0];
  expect([typeid, updata.length, updata[11]]).toEqual(['77-1', 17, 'gameStart']);
  post(run, upTo(250));
  // The start and the first hundred. The other 150 rows would fill another batch, but wait until
  // the one under way has ended.
  expect(run.host.http.requests).toHaveLength(2);
  await run.settle();
  await tick(run, 3);
  expect(batchesOf(server).map(({ length }) => length)).toEqual([1, 100, 100, 50]);
  expect(numbersOf(batchesOf(server).flat())).toEqual(upTo(250));
});

// The babbling server is left out because its 200 counts as taken, which the next test checks.
test.each(MOODS.filter((mood) => mood !== 'babbling'))(
  'rows that a %s server has not taken come again, in their order',
  async (mood) => {
    const { server, run } = await start(mood);
    post(run, [0, 1]);
    run.pass(5);
    // Posted when the upload of 0 and 1 is due but nothing has settled yet, so 2 must line up
    // behind rows that are still to come back.
    post(run, [2]);
    await run.settle();
    await server.setMood('well');
    // Gives the new attempts five seconds for an answer, whatever timeout the mood began with.
    run.configure({ i_net_timeout: 5000 });
    await tick(run, 2);
    // Four rows, because the server has not taken that of the start either: it travels with 0, 1
    // and 2.
    const arrived = batchesOf(server).find(({ length }) => length === 4);
    expect(numbersOf(arrived!)).toEqual([0, 1, 2]);
    expect(sdk().statisManager.uploader.cacheItems).toEqual([]);
  },
);

test('whatever the server says with its 200, the rows have arrived', async () => {
  await start('babbling');
  expect(sdk().statisManager.uploader.cacheItems).toEqual([]);
});

test('a page that is closed during an upload loses no row', async () => {
  const { server, run, settings } = await start();
  await server.setMood('silent');
  post(run, [0]);
  run.pass(5);
  // Row 0 must have reached the server before the page is hidden, or no upload would be under way.
  // The first of the two requests is the start.
  await expect.poll(() => server.heard).toHaveLength(2);
  post(run, [1]);
  run.hideFor(0);
  await server.setMood('well');
  // The second run knows of the rows only what the first has stored. Row 0 comes again because its
  // upload was never answered.
  await new SdkRun(settings, run.host.storage.texts).settle();
  expect(numbersOf(batchesOf(server).at(-1)!)).toEqual([0, 1]);
});

const keptBy = (run: SdkRun): StatisItem[] =>
  JSON.parse(run.host.storage.get('QVStatisManager_record_77')!).cacheItems;

test('while the service is away only the newest rows are kept; without room they are still sent', async () => {
  const { run: alone } = await start('refusing');
  post(alone, upTo(600));
  await alone.settle();
  alone.hideFor(1);
  // Of 600 rows the newest 500 stay; 0 to 99 have made room for them.
  expect(numbersOf(keptBy(alone))).toEqual(upTo(600, 100));

  const { server, run } = await start();
  // Storage that refuses every write: row 0 can reach the server only from memory, and must do so
  // once.
  run.host.storage.set = () => false;
  post(run, [0]);
  await tick(run, 2);
  expect(numbersOf(batchesOf(server).flat())).toEqual([0]);
});

test('a build without a service keeps no rows, unless its remote configuration names one', async () => {
  const old = { typeid: '77-7', updata: ['', '', '', '5'] };
  // Only the last entry is a row. The null and the 5 must neither stop the loading nor be sent.
  const record = JSON.stringify({ cacheItems: [null, 5, old] });
  const stored: [string, string][] = [['QVStatisManager_record_77', record]];
  const alone = SdkRun.loaded(IDS, stored);
  post(alone, [0]);
  alone.hideFor(1);
  expect(keptBy(alone)).toEqual([]);

  const server = await serve();
  server.replies['/cop'] = { s_sdk_tallyhub_url: server.url('/rows') };
  const settings = { ...IDS, SDK_COP_ADDR: server.url('/cop'), SDK_COP_GAME_ID: 12 };
  const run = SdkRun.loaded(settings, stored);
  // Posted before the answer with the service's address can have come, so row 6 has to wait beside
  // the stored 5.
  post(run, [6]);
  await run.settle();
  await tick(run);
  const arrived: StatisItem[] = server.heardAt('/rows').flatMap(({ body }) => JSON.parse(body));
  expect(numbersOf(arrived)).toEqual([5, 6]);
  expect(arrived.map(({ typeid }) => typeid)).toContain('77-4');
});

test.each(MOODS)(
  'rows wait for the next visit when a %s server should have named their service',
  async (mood) => {
    const server = await serve(mood);
    const settings = { ...IDS, SDK_COP_ADDR: server.url('/cop'), SDK_COP_GAME_ID: 12 };
    const record = JSON.stringify({ cacheItems: [{ typeid: '77-7', updata: ['', '', '', '5'] }] });
    const stored: [string, string][] = [['QVStatisManager_record_77', record]];
    const run = SdkRun.loaded({ ...settings, ...timeOutFor(mood) }, stored);
    post(run, [6]);
    await run.settle();
    post(run, [7]);
    run.hideFor(1);
    // Row 5 comes from storage, 6 was posted before the configuration was asked for in vain, 7
    // after it.
    expect(numbersOf(keptBy(run))).toEqual([5, 6, 7]);

    await server.setMood('well');
    server.replies['/cop'] = { s_sdk_tallyhub_url: server.url('/rows') };
    const next = new SdkRun(settings, run.host.storage.texts);
    await next.settle();
    await tick(next);
    const arrived = server.heardAt('/rows').flatMap(({ body }) => JSON.parse(body));
    expect(numbersOf(arrived)).toEqual([5, 6, 7]);

    // A tester asks again, and gets an error page.
    post(next, [8]);
    await server.setMood('babbling');
    sdk().copManager.requestServerCop(false);
    await next.settle();
    // The error page must not cost the waiting row: 8 is still in the cache.
    expect(numbersOf(sdk().statisManager.uploader.cacheItems)).toEqual([8]);
  },
);

test('the plain form carries every character as it is', async () => {
  const { server, run } = await start('well', { SDK_TALLYHUB_ENCRYPT: '0' });
  run.send('/c/postTallyhub', ['commonEvent', 'a;b&c+d%20蛋']);
  await tick(run);
  // The request at index 0 is the game's start.
  const { body, contentType } = server.heard[1];
  expect(contentType).toContain('x-www-form-urlencoded');
  // Missing or doubled encoding would show here: a bare `&` would end the field, a bare `+` would
  // be read as a space, and so would `%20`.
  expect(JSON.parse(new URLSearchParams(body).get('updata')!)[0].updata[3]).toBe('a;b&c+d%20蛋');
});

test('time in the background counts neither for the level nor for the visit', async () => {
  // A span this long keeps the regular upload out of the test, so what arrives after the start was
  // sent because of a pause.
  const { server, run } = await start('well', { SDK_TALLYHUB_UPLOAD_SPAN: 1e9 });
  run.send('/c/postTallyhub', ['levelStart', 'L']);
  run.pass(30.5);
  run.hideFor(600);
  run.pass(4.5);
  run.hideFor(600);
  run.pass(20.5);
  run.send('/c/postTallyhub', ['levelComplete', 'L', '1']);
  await run.settle();
  // Column 4 is '2' for a level that is left by a pause and '1' for the completed one; column 11
  // is the duration. The 600 seconds in the background appear in none.
  expect(run.rows(9).map((row) => `${row[4]}:${row[11]}`)).toEqual(['2:30', '2:4', '1:20']);
  // One visit only: 30.5 seconds are reported as 30, 4.5 are too short, and no pause has ended the
  // last 20.5.
  expect(
    batchesOf(server)
      .slice(1)
      .flat()
      .map(({ typeid, updata }) => [typeid, updata[4]]),
  ).toEqual([['77-6', '30']]);
  expect(run.host.http.requests[1].keepalive).toBe(true);
  // The 34 is 30 + 4: the stretches are cut to whole seconds before they are added, where 30.5 +
  // 4.5 would give 35.
  expect(sdk().statisManager.getLevelCompletetLog()).toEqual([
    'L-1: 1   时长：20',
    'L-2: 2   时长：34',
  ]);
});

test("a tester's rows go to the test service under his name, also after a restart", async () => {
  const server = await serve();
  const { host } = new SdkRun(IDS);
  Object.assign(sdk().statisManager.uploader, { postTallyhubTestUserId: 'abc', cacheItems: [] });
  sdk().statisManager.setPostTallyhubMode(1);
  // Only this run has an address for the test service. The mode and the user id are not set again,
  // so they must come out of storage.
  await new SdkRun({ ...IDS, SDK_TALLYHUB_TEST_URL: server.url('/') }, host.storage.texts).settle();
  // In this mode the typeid begins with 1, not with the game's 77.
  expect(batchesOf(server)).toMatchObject([
    [{ typeid: '1-1', updata: expect.arrayContaining(['abc']) }],
  ]);
});

test('rows outlast a test mode for which there is no service', async () => {
  const { server, run } = await start('refusing');
  post(run, [0]);
  sdk().statisManager.setPostTallyhubMode(1);
  // Applies a configuration while the test mode has no address. Row 0 must survive that, although
  // a build without a service keeps no rows.
  run.configure({});
  sdk().statisManager.setPostTallyhubMode(0);
  await server.setMood('well');
  await tick(run);
  expect(numbersOf(batchesOf(server).flat())).toEqual([0]);
});

// The first case turns the mode off altogether; the second closes tables 3 and 7, and 7 is that of
// the common events.
test.each([{ i_sdk_tallyhub_mode: '0' }, { s_sdk_tallyhub_close_table_type_ids: '3;7' }])(
  '%j from afar stops the rows',
  async (values) => {
    const { server, run } = await start();
    run.configure(values);
    post(run, [0]);
    await tick(run);
    // The one request is the start, which went out before the configuration changed.
    expect(server.heard).toHaveLength(1);
  },
);

test('the older service gets its own rows, and point events only of open categories', async () => {
  const { run } = await start('well', { SDK_TALLYHUB_LEGACY_HOST: '127.0.0.1' });
  run.configure({ s_sdk_tallyhub_point_event_open_category_ids: '7;12' });
  sdk().statisManager.reportOpenCdk(2);
  // Only 12345 belongs to an open category, 12; the other two ids belong to none.
  for (const id of ['12345x', 13000, 99999]) run.send('/c/tallyhubServer', ['pointEvent', id, -1]);
  expect(run.rows(5)[0].slice(3)).toEqual(['commonEvent', 'openCdk_2', '5', 'v', '4399minigame']);
  // The id has lost its 'x', and the -1 has become 0.
  expect(run.rows(7)).toEqual([[sdk().channelInfo.uuid.slice(4, 24), '34', '12345', '0']]);

  run.configure({ s_sdk_tallyhub_url: 'https://TallyhubV7.example' });
  run.send('/c/tallyhubServer', ['anything']);
  // The row of `openCdk_2` is still the only one: under the new address the request has added
  // none.
  expect(run.rows(5)).toHaveLength(1);
});

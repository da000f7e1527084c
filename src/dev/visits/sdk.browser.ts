/*
 * Plays builds against a local server that stands in for the outside services and behaves
 * according to a mood. The function visit starts that server, hands its addresses to the game as
 * settings and stops at the consent button, so a test can look at what happens before and after
 * consent. The tests cover services that work, services that misbehave, a build with no settings
 * at all, and the debug panel.
 */
import { expect, onTestFinished, test } from 'vitest';
import { Visitor } from '@/play/Visitor';
import { LocalServer, type Mood } from '@/sdk/testing/LocalServer';
import { openPage, serveBuild } from '../../../tools/lib/browser.mjs';
import { useBuild } from '../../../tools/lib/useBuild';

/** Drawn by the processor, large pictures take long. */
const SMALL = { width: 400, height: 225 };
const PORTAL_SCRIPT = '/h5mini-2.0/h5api-interface.php';

const site = useBuild('developer', '');

/** A new player in front of a build whose peers are all played by one real server. */
async function visit(mood: Mood, settings = {}) {
  const peers = await LocalServer.start(mood);
  // Set before the page exists, so that the first request already gets these answers.
  Object.assign(peers.replies, {
    '/cop': { b_can_skip_stage: '1' },
    '/cdk': { code: '0', message: '[[1,5]]' },
    [PORTAL_SCRIPT]: 'window.h5api = { isLogin: () => false }',
  });
  // Starts on a blank page because the settings must be registered before the game's own document
  // loads.
  const page = await openPage(site.browser, 'about:blank', SMALL);
  // Registered here and not at the end of a test, so that page and server are closed after a
  // failure too.
  onTestFinished(async () => void (await Promise.all([page.close(), peers.close()])));
  // The settings travel as an argument, since a function run in the page cannot see the test's
  // variables. Those of the caller are spread last and win over the defaults.
  await page.addInitScript((settings) => Reflect.set(window, 'zanburySettings', settings), {
    VITE_SDK_COP_ADDR: peers.url('/cop'),
    VITE_SDK_COP_GAME_ID: '12',
    VITE_SDK_TALLYHUB_URL: peers.url('/statistics'),
    VITE_SDK_TALLYHUB_UPLOAD_SPAN: '500',
    VITE_SDK_CDK_URL: peers.url('/cdk'),
    VITE_SDK_PORTAL_HOST: peers.host,
    // Longer than the test: a game that waited for a silent server would never get on.
    VITE_NET_TIMEOUT: '600000',
    ...settings,
  });
  await page.goto(site.url);
  const visitor = new Visitor(page);
  await visitor.see('同意并开始');
  return { peers, page, visitor };
}

async function enterLevel({ tap, see }: Visitor, mood: Mood): Promise<void> {
  await tap('同意并开始');
  const agreed = Date.now();
  await see('知道了');
  console.log(`${mood} servers: level 1 is there ${Date.now() - agreed} ms after consent`);
  await tap('知道了');
}

/** Pixels from the middle of the box to that of the field that lies over it. */
function slipOfField(): number {
  // With no field the distance is infinite, so a check for a small slip fails or keeps polling. A
  // field from 100 to 140 across and 40 to 60 down has its middle at 120, 50; a box at 123, 54
  // gives a slip of 5.
  const field = document.querySelector('input');
  if (!field) return Number.POSITIVE_INFINITY;
  const { left, right, top, bottom } = field.getBoundingClientRect();
  const { x, y } = Reflect.get(window, 'zanbury').lookFor('CC_editboxInput');
  return Math.hypot((left + right) / 2 - x, (top + bottom) / 2 - y);
}

test('after consent the servers set a value, hear of a win and redeem a code; a video gives a tip', async () => {
  const { peers, page, visitor } = await visit('well');
  const { holdKeyUntil, see, sees, tap } = visitor;
  // Leaves time for a request to go out before the next line asserts that the server has heard
  // none.
  await page.waitForTimeout(1000);
  expect(peers.heard).toEqual([]);

  await enterLevel(visitor, 'well');
  await see('CC_LB_node4399');
  await tap('CC_buttonTip');
  await tap('获取');
  await see('vCountdownVideo');
  // Asked as soon as the video shows, while it is still counting down; the tip may come only
  // afterwards.
  expect(await sees('CC_labelTip')).toBe(false);
  await see('CC_labelTip');
  // Only the remote value lets a level be skipped for nothing.
  await see('CC_buttonSkip');
  await expect.poll(() => sees('vCountdownVideo')).toBe(false);
  await tap('CC_buttonClose');

  await holdKeyUntil('ArrowRight', 'vGameSucDialog');
  // The body of an upload is a list of rows, flattened here into one. It is a function so that
  // polling also sees uploads that arrive later.
  const rows = () => peers.heardAt('/statistics').flatMap(({ body }) => JSON.parse(body));
  const win = { typeid: '0-9', updata: expect.arrayContaining(['30001', '1', '成功']) };
  await expect.poll(rows).toContainEqual(win);
  expect(rows().filter(({ updata }) => updata[5] === 'playCompletion')).toHaveLength(1);

  await page.evaluate(() => Reflect.get(window, 'zanbury').open('vCdkDialog'));
  await tap('CC_editboxInput');
  // A phone's keyboard makes the window lower.
  await page.setViewportSize({ ...SMALL, height: 120 });
  // Polls because the field may need a few frames to follow the box after the window has changed.
  await expect.poll(() => page.evaluate(slipOfField)).toBeLessThan(1);
  await page.keyboard.type('A&B');
  // With it Safari's players choose Chinese characters.
  await page.dispatchEvent('input', 'keydown', { key: 'Enter', keyCode: 229 });
  // This Enter must not close the field: without one the slip would be infinite.
  expect(await page.evaluate(slipOfField)).toBeLessThan(1);
  await tap('CC_buttonSure');
  await see('vGotItemDialog');
  // An ampersand separates query parameters, so the code arrives whole only if the game encodes
  // it.
  expect(peers.heardAt('/cdk')).toMatchObject([{ query: { cdkStr: 'A&B' } }]);
  expect(page.faults).toEqual([]);
});

test.each<Mood>(['refusing', 'silent', 'babbling'])(
  'with %s servers the game starts and plays on',
  async (mood) => {
    const { page, visitor } = await visit(mood);
    await enterLevel(visitor, mood);
    await visitor.holdKeyUntil('ArrowRight', 'vGameSucDialog');
    await visitor.see('vGameSucDialog');
    // The browser logs failed loads by itself, and a babbling answer may not parse. Such lines are
    // expected here; any other fault fails the test.
    const ofThePeers = /Failed to load resource|SyntaxError/;
    expect(page.faults.filter((fault) => !ofThePeers.test(fault))).toEqual([]);
  },
);

test("a players' build without settings asks for nothing but its own files", async () => {
  const plain = await serveBuild('game');
  const page = await openPage(site.browser, 'about:blank', SMALL);
  onTestFinished(async () => void (await Promise.all([page.close(), plain.close()])));
  const asked: string[] = [];
  page.on('request', (request) => asked.push(`${request.method()} ${request.url()}`));
  page.on('websocket', (socket) => asked.push(socket.url()));
  // Consent is stored before the game's scripts run, so it goes straight on without a tap.
  await page.addInitScript(() => localStorage.setItem('privacy_agreed', '1'));
  // Begun before the navigation, because the line may be printed while the page is still loading.
  const inLevel = page.waitForEvent('console', {
    predicate: (line) => line.text().includes('levelStart'),
  });
  await page.goto(plain.url);
  await inLevel;
  // Long enough for an upload to be due, and for leaving to be worth a report.
  await page.waitForFunction(() => performance.now() > 7000);
  // Only the event is sent. The page stays open, so a report sent on leaving would still be noted.
  await page.evaluate(() => window.dispatchEvent(new Event('pagehide')));
  await page.waitForTimeout(200);
  const isOwn = (line: string) =>
    line.startsWith(`GET ${plain.url}`) || line.startsWith('GET blob:');
  // A request for an own file fails as well when it carries a query, since data could leave that
  // way.
  expect(asked.filter((line) => !isOwn(line) || line.includes('?'))).toEqual([]);
  expect(page.faults).toEqual([]);
});

test.each(['2x', '3x', 'alt'])(
  'taps in the corners of a level open the %s debug panel, whose boxes and buttons work',
  async (variant) => {
    // The code equals the order of the taps below, r for right and l for left; the two must change
    // together.
    const settings = { VITE_SDK_PANEL: variant, VITE_SDK_PANEL_CODE: 'rrlrrlrr' };
    const { page, visitor } = await visit('well', settings);
    const { see, sees, tap } = visitor;
    await enterLevel(visitor, 'well');
    // All within one frame: a busy machine must not make a pause of them.
    await page.evaluate(({ width }) => {
      const canvas = document.querySelector('canvas')!;
      for (const side of 'rrlrrlrr') {
        // With a width of 400, an l lands at x 10 and an r at x 390, both at height 72.
        const place = { clientX: side === 'l' ? 10 : width - 10, clientY: 72, bubbles: true };
        for (const type of ['pointerdown', 'pointerup']) {
          canvas.dispatchEvent(new PointerEvent(type, { ...place, pointerId: 1 }));
        }
      }
    }, SMALL);
    await see('小游戏模块调试器');
    await tap('inputCopTemplate');
    await page.keyboard.type('7');
    await tap('切换开关');
    await see('已开启COP调试模式，模板id：7');
    await tap('游戏版本号');
    await tap('好的');
    // The closing may take some frames, so its end is polled for.
    await expect.poll(() => sees('版本信息')).toBe(false);
    expect(page.faults).toEqual([]);
  },
);

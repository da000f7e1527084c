/*
 * Loads the developer build in a real browser under bad conditions: requests held back, newer
 * built-ins deleted, files missing or the page damaged. A fresh page for each test gathers script
 * errors and console errors in faults, which the curtain tests and the old phone's test expect to
 * stay empty. Routes and init scripts are set up before the step they are to affect, since neither
 * works backwards.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { useBuild } from '../../../tools/lib/useBuild';

const site = useBuild('developer');
let page: Page;
let faults: string[];

beforeEach(async () => {
  page = await site.browser.newPage({ viewport: { width: 320, height: 180 } });
  faults = [];
  page.on('pageerror', (error) => faults.push(String(error)));
  page.on('console', (message) => message.type() === 'error' && faults.push(message.text()));
});

afterEach(() => page.close());

async function open(view: string): Promise<void> {
  await page.goto(`${site.url}?view=${view}`);
  // Tests call into the game right after this, so it must have reported itself ready.
  await page.waitForFunction(() => Reflect.get(window, 'zanbury')?.ready);
}

/** A function: strict pages wait for no text. */
const isMap030Shown = () => !!Reflect.get(window, 'zanbury').app.scene.find('map030');

test.each([
  ['its code and pictures', /\/map030-/],
  ['a figure', /\/figure-guard-/],
  ['a pack that it shares', /\/gameGround-/],
])('a level waits behind its curtain for %s', async (_, file) => {
  // Not awaited yet: the wait has to exist before the level asks for the file, and nothing asks
  // until the warp below.
  const held = page.waitForRequest(file);
  const release: (() => void)[] = [];
  // A matching request hangs until its stored function is called. The pattern may match more than
  // one file, so all are kept.
  await page.route(file, (route) => void release.push(() => route.continue()));
  await open('none');
  await page.evaluate(`zanbury.mgrDirector.warpSceneWithEffect('vGameScene', { stageId: 30 })`);
  await held;
  // A second of the game's own clock, so that frames have really run behind the curtain, however
  // slow the machine is.
  const later = await page.evaluate<number>('zanbury.app.time + 1');
  await page.waitForFunction((later) => Reflect.get(window, 'zanbury').app.time > later, later);
  expect(await page.evaluate(isMap030Shown)).toBe(false);

  for (const letGo of release) letGo();
  await page.waitForFunction(isMap030Shown);
  expect(faults).toEqual([]);
});

/** What Chrome 70 or Safari 13 has never heard of. */
function forgetWhatIsNew(): void {
  const lacking: [object, string][] = [
    [Array.prototype, 'at findLast findLastIndex toReversed toSorted toSpliced with'],
    [String.prototype, 'at matchAll replaceAll'],
    [Object, 'fromEntries hasOwn groupBy'],
    [Promise, 'allSettled any withResolvers'],
    [window, 'queueMicrotask structuredClone ResizeObserver WeakRef OffscreenCanvas'],
  ];
  // The second entry, for example, removes at, matchAll and replaceAll from String.prototype,
  // before any script of the page runs.
  for (const [owner, names] of lacking) {
    for (const name of names.split(' ')) Reflect.deleteProperty(owner, name);
  }
}

test('an old phone plays level 1, and has level 2 before the player asks for it', async () => {
  await page.addInitScript(forgetWhatIsNew);
  // Listens from before the start, as the request may come at any moment while level 1 is played.
  const next = page.waitForRequest(/\/map002-/);
  await open('none');
  expect(await page.evaluate(`zanbury.play('map001')`)).toMatchObject({ end: 'won' });
  await next;
  expect(faults).toEqual([]);
});

const withoutWebGl = () => {
  HTMLCanvasElement.prototype.getContext = () => null;
};

const changePage = (change: (html: string) => string) =>
  page.route(site.url, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: change(await response.text()) });
  });

test('the game starts though a script hangs that a portal put into its page', async () => {
  // A handler that never answers leaves the request hanging, neither failed nor done.
  await page.route(/portal/, () => {});
  await changePage((html) => html.replace('<head>', '$&<script defer src="portal.js"></script>'));
  // The hanging deferred script holds back the load event, so waiting for more than the commit
  // would time out.
  await page.goto(site.url, { waitUntil: 'commit' });
  await page.waitForSelector('[data-state=running]', { state: 'attached' });
});

test.each([
  ['the engine is lost', '游戏加载失败', () => page.route(/\/engine-/, (route) => route.abort())],
  [
    'the game is not found',
    '游戏加载失败',
    () => page.route(/\/game-/, (route) => route.fulfill({ status: 404 })),
  ],
  [
    'the browser does not understand the code',
    '游戏无法启动',
    () => changePage((html) => html.replace('type="module" async>', '$&?')),
  ],
  [
    'the page is cut short',
    '游戏加载失败',
    () => changePage((html) => html.slice(0, html.length / 2)),
  ],
  ['there is no WebGL', '游戏无法启动', () => page.addInitScript(withoutWebGl)],
])('when %s the page says so', async (_, words, spoil) => {
  // Runs first, because the damage must be in place when the page is fetched.
  await spoil();
  await page.goto(site.url);
  await expect.poll(() => page.innerText('body')).toContain(words);
});

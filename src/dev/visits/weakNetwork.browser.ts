import { createServer, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { Visitor } from '@/play/Visitor';
import { useBuild } from '../../../tools/lib/useBuild';

type Answer = (response: ServerResponse) => void;

const lost: Answer = ({ socket }) => socket!.destroy();
const unanswered: Answer = () => {};
const status =
  (code: number): Answer =>
  (response) =>
    response.writeHead(code).end('<h1>Sorry</h1>');

const site = useBuild('developer');
let server: Server;
/** What the network does to a file; nothing to most of them. */
let spoil: (file: string) => Answer | null;
let page: Page;
let visitor: Visitor;
let visits: number;

beforeAll(async () => {
  server = createServer(async ({ url = '' }, response) => {
    const spoiled = spoil(url.slice(url.lastIndexOf('/') + 1));
    if (spoiled) return spoiled(response);
    // Some hosts show the page at its folder's address without the last slash, too.
    const answer = await fetch(new URL(url.replace(/zanbury$/, '$&/'), site.url));
    response.setHeader('Content-Type', answer.headers.get('Content-Type')!);
    response.end(Buffer.from(await answer.arrayBuffer()));
  });
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));
});

afterAll(() => {
  server.closeAllConnections();
  server.close();
});

beforeEach(async () => {
  page = await site.browser.newPage({ viewport: { width: 512, height: 288 } });
  await page.addInitScript(forgetCauses);
  visitor = new Visitor(page);
  visits = 0;
  page.on('domcontentloaded', () => visits++);
});

afterEach(() => page.close());

/** Until 2021 no error had one. */
function forgetCauses(): void {
  window.Error = new Proxy(Error, {
    construct: (target, [message], heir) => Reflect.construct(target, [message], heir),
  });
}

const open = (rest = '/') => {
  const { port } = server.address() as AddressInfo;
  const url = `http://127.0.0.1:${port}/games/zanbury${rest}`;
  // It has not loaded as long as one file is on its way.
  return page.goto(url, { waitUntil: 'commit' });
};

/** Four times as fast, so that nobody waits for long until a request counts as forgotten. */
function hurry(): void {
  const now = performance.now.bind(performance);
  performance.now = () => 4 * now();
  const next = requestAnimationFrame.bind(window);
  window.requestAnimationFrame = (frame) => next((at) => frame(4 * at));
}

/** Whether the game's own 门 can be drawn. */
const hasLetters = () =>
  page.evaluate(() =>
    [...document.fonts].some(
      ({ status, unicodeRange }) => status === 'loaded' && /U\+95e8/i.test(unicodeRange),
    ),
  );

// A cache may keep a bad answer.
test.each([
  ['lost', lost],
  ['answered by an error', status(502)],
  ['not answered', unanswered],
])('a game whose every file is %s at first comes all the same', async (_, answer) => {
  if (answer === unanswered) await page.addInitScript(hurry);
  spoil = (file) => (!file || file.includes('?') ? null : answer);
  await open();
  await visitor.tap('同意并开始');
  await visitor.see('知道了');
  await expect.poll(hasLetters).toBe(true);
  expect([await visitor.sees('retryPanel'), visits]).toEqual([false, 1]);
});

const toLevel = (stageId: number) =>
  `zanbury.mgrDirector.warpSceneWithEffect('vGameScene', { stageId: ${stageId} })`;
const toShop = `zanbury.mgrDirector.openDialog('vShopPartDialog')`;

test.each([
  ['a level', /^map004-/, lost, toLevel(4), 'map004'],
  ['what levels share', /^kit-/, lost, toLevel(4), 'map004'],
  ['pictures that the code names', /^part_icon-/, lost, toShop, 'vShopPartDialog'],
  ['all of a level', /./, unanswered, toLevel(100), 'map100'],
])('%s may be lost for long, and comes when the player tries again', async (...row) => {
  const [, pattern, answer, go, goal] = row;
  let bWeak = false;
  spoil = (file) => (bWeak && pattern.test(file) ? answer : null);
  if (answer === unanswered) await page.addInitScript(hurry);
  await open('/?view=vHubScene');
  await visitor.see('开始游戏');
  bWeak = true;
  await page.evaluate(go);
  await visitor.see('retryPanel');
  bWeak = false;
  await visitor.tap('重试');
  await visitor.see(goal);
  await page.waitForFunction(() => !Reflect.get(window, 'zanbury').app.renderer.isDrawing);
  expect([await visitor.sees('retryPanel'), visits]).toEqual([false, 1]);
});

test.each([
  ['goes on', lost, 1],
  ['begins anew after an update', status(404), 2],
  ['begins anew when the store refuses what it has no more', status(403), 2],
])('a page that could not start %s when the player tries again', async (_, answer, loads) => {
  let bWeak = true;
  spoil = (file) => (bWeak && /^(engine|game)-/.test(file) ? answer : null);
  await open();
  await page.waitForSelector('[data-state=lost]');
  bWeak = false;
  await page.click('#lost button');
  await visitor.see('同意并开始');
  expect(visits).toBe(loads);
});

test('the player is told in time that nobody answers', async () => {
  await page.clock.install();
  spoil = (file) => (file.startsWith('game-') ? unanswered : null);
  await open();
  await page.waitForFunction('window.__bring');
  await page.clock.runFor(30_000);
  expect(await page.getAttribute('body', 'data-state')).toBe('starting');
  await page.clock.runFor(40_000);
  await page.waitForSelector('[data-state=lost]');
});

test('a file that comes slowly is asked for once, whatever the host says of its letters', async () => {
  await page.addInitScript(hurry);
  const asked: string[] = [];
  spoil = (file) => {
    if (!file.startsWith('game-')) return null;
    asked.push(file);
    return async (response) => {
      const answer = await fetch(new URL(`assets/${file}`, site.url));
      response.writeHead(200, { 'Content-Type': 'text/javascript; charset=gbk' });
      for (let second = 0; second < 10; second++) {
        response.write(' ');
        await new Promise((next) => setTimeout(next, 1000));
      }
      response.end(await answer.text());
    };
  };
  await open();
  await visitor.see('同意并开始');
  expect(asked).toHaveLength(1);
});

test('letters may be lost for long, and come by themselves', async () => {
  // Four tries, and then a pause.
  const tries = new Set<string>();
  spoil = (file) => (file.startsWith('font-') && tries.add(file).size <= 4 ? lost : null);
  await open();
  await visitor.see('同意并开始');
  expect(await hasLetters()).toBe(false);
  await expect.poll(hasLetters).toBe(true);
});

test("the game starts at its folder's address without the last slash", async () => {
  spoil = () => null;
  await open('');
  await visitor.see('同意并开始');
});

test('after an update of the game the page begins anew when the player tries again', async () => {
  spoil = (file) => (file.startsWith('map004-') ? status(404) : null);
  await open('/?view=vHubScene');
  await visitor.see('开始游戏');
  await page.evaluate(toLevel(4));
  await visitor.tap('重试');
  await expect.poll(() => visits).toBe(2);
  // Back still leads to where the player came from.
  expect(await page.evaluate(() => history.length)).toBe(2);
});

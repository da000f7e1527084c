import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { launchBrowser, serveSources } from '../../tools/lib/browser.mjs';

let server: { url: string; close(): Promise<void> };
let browser: Browser;

beforeAll(async () => {
  server = await serveSources();
  browser = await launchBrowser();
});

afterAll(async () => {
  await browser?.close();
  await server?.close();
});

/** What the game offers to tools; see `developer.ts`. */
const game = () => Reflect.get(window, 'zanbury');

async function openGame(page: Page): Promise<Page> {
  await page.addInitScript(`globalThis.game = ${game}`);
  await page.goto(`${server.url}?view=vFirstScene`);
  await page.waitForFunction(() => game()?.ready);
  return page;
}

/** Changes scenes with the game's own black fade, back and forth. */
const changeScenes = (page: Page, times: number) =>
  page.evaluate(async (times) => {
    const goTo = (name: string, context: object) =>
      new Promise<void>((done) => game().mgrDirector.warpSceneWithEffect(name, context, done));
    for (let i = 0; i < times; i++) {
      await goTo('vGameScene', { stageId: 1 });
      await goTo('vFirstScene', { fOnAgreed() {} });
    }
  }, times);

async function heapMegabytes(page: Page): Promise<number> {
  const client = await page.context().newCDPSession(page);
  await client.send('HeapProfiler.collectGarbage');
  const { usedSize } = await client.send('Runtime.getHeapUsage');
  await client.detach();
  return usedSize / 1e6;
}

test('fifty scene changes leave nothing behind', async () => {
  const page = await openGame(await browser.newPage());
  await changeScenes(page, 5);
  const before = await heapMegabytes(page);
  await changeScenes(page, 25);
  const grown = (await heapMegabytes(page)) - before;
  console.log(`${grown.toFixed(2)} MB more than ${before.toFixed(1)} MB`);
  expect(grown).toBeLessThan(2);
  await page.close();
});

test('a tab that is killed while it saves leaves a whole record', async () => {
  const context = await browser.newContext();
  const page = await openGame(await context.newPage());
  await page.evaluate(() => {
    const { mgrRecord } = game();
    const save = () => {
      mgrRecord.setData('player', { coins: mgrRecord.record.__age__, text: '蛋'.repeat(200_000) });
      mgrRecord.forceRecord();
      setTimeout(save);
    };
    save();
  });
  await page.waitForTimeout(500);
  const crashed = page.waitForEvent('crash');
  const client = await context.newCDPSession(page);
  client.send('Page.crash').catch(() => {});
  await crashed;

  const next = await openGame(await context.newPage());
  const player = await next.evaluate(() => game().mgrRecord.getData('player'));
  expect(player.coins).toBeGreaterThan(3);
  expect(player.text).toHaveLength(200_000);
  await context.close();
});

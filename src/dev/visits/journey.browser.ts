/*
 * Follows one new player through a single long visit, a reload and a return. The steps build on
 * each other: the first win comes before the shop, and the hat and the music switch are set before
 * the reload that must preserve them. Download size is measured on the way, and page faults are
 * checked once at the end.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { Visitor } from '@/play/Visitor';
import { openPage } from '../../../tools/lib/browser.mjs';
import { useBuild } from '../../../tools/lib/useBuild';

/** Drawn by the processor, large pictures take long. */
const SMALL = { width: 512, height: 288 };
/** Over the wire from a cold start to the first level, the font included. Players fetch 60 kB less than this build. */
const MOST_BYTES = 778_000;
const FEATHERS = '2d/part/10002';

const site = useBuild('developer');

/**
 * The browser keeps this list per document, so it starts anew after the reload. The HTML page
 * itself is not among the resources.
 */
const fetched = (page: Page) =>
  page.evaluate(() =>
    (performance.getEntriesByType('resource') as PerformanceResourceTiming[]).map((entry) => ({
      url: entry.name,
      bytes: entry.transferSize,
    })),
  );

test('a new player wins his first level, gets a hat, likes it quiet, and finds all of it again', async () => {
  const page = await openPage(site.browser, site.url, SMALL);
  const { holdKeyUntil, see, sees, tap } = new Visitor(page);

  await see('同意并开始');
  const seconds = (await page.evaluate(() => performance.now())) / 1000;
  console.log(`the first button is there after ${seconds.toFixed(1)} s`);

  await tap('同意并开始');
  await see('vLoadingScene');
  await tap('知道了');
  const bytes = (await fetched(page)).reduce((sum, file) => sum + file.bytes, 0);
  console.log(`up to the first level: ${Math.round(bytes / 1000)} kB`);
  expect(bytes).toBeLessThan(MOST_BYTES);
  await holdKeyUntil('ArrowRight', 'vGameSucDialog');
  await tap('返回');
  await see('开始游戏');
  // Shows that the later sight of the feathers comes from putting the hat on.
  expect(await sees(FEATHERS)).toBe(false);

  await tap('画线');
  await tap('去装扮');
  await tap('羽毛头巾');
  await see('vGotPartDialog');
  await tap('穿上');
  await tap('CC_LLT_buttonClose');
  // The next close button has the same name, so the shop must be gone or the tap could hit it
  // again.
  await expect.poll(() => sees('vShopPartDialog')).toBe(false);
  await tap('CC_LLT_buttonClose');
  await tap('CC_buttonSetting');
  await tap('CC_buttonMusic');
  await see('CC_nodeSwitchCloseMusic');
  await tap('CC_buttonClose');

  // From here on, hat and music setting can come only from what the browser has stored.
  await page.reload();
  await see('开始游戏');
  await see(FEATHERS);
  await tap('CC_buttonSetting');
  await see('CC_nodeSwitchCloseMusic');
  await tap('CC_buttonClose');
  await tap('开始游戏');
  await tap('2');
  await see('map002');
  await expect
    .poll(async () => (await fetched(page)).map(({ url }) => url).join())
    .toContain('font-rest');
  expect(page.faults).toEqual([]);
});

import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { launchBrowser, serveBuild } from '../../../tools/lib/browser.mjs';

/** Bytes over the wire until the player can do something, the font aside. */
const LIMIT = 1_500_000;

let server: { url: string; close(): Promise<void> };
let browser: Browser;

beforeAll(async () => {
  server = await serveBuild();
  browser = await launchBrowser();
});

afterAll(async () => {
  await browser?.close();
  await server?.close();
});

test('in a folder deep inside a site the first screen is light and complete', async () => {
  const page = await browser.newPage({ viewport: { width: 1024, height: 576 } });
  const client = await page.context().newCDPSession(page);
  const fonts = new Set<string>();
  const faults: string[] = [];
  let bytes = 0;
  page.on('pageerror', (error) => faults.push(String(error)));
  page.on('requestfailed', (request) => faults.push(request.url()));
  await client.send('Network.enable');
  client.on('Network.responseReceived', ({ requestId, response }) => {
    if (response.status >= 400) faults.push(response.url);
    if (response.url.endsWith('.woff2')) fonts.add(requestId);
  });
  client.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (!fonts.has(requestId)) bytes += encodedDataLength;
  });
  await page.goto(server.url);
  // Its letters are the last thing that the first picture asks for.
  await expect.poll(() => fonts.size, { timeout: 60_000 }).toBeGreaterThan(0);
  await page.waitForLoadState('networkidle');
  console.log(`first screen: ${Math.round(bytes / 1000)} kB`);
  expect(faults).toEqual([]);
  expect(bytes).toBeLessThan(LIMIT);
});

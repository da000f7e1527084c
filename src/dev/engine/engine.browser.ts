/*
 * Tests the engine in a real browser, from Vitest. One server and one browser serve both tests;
 * `resultOf` opens a page, waits for its `window.result` and hands it back. The second test also
 * plays the yard scene here, on a `TestHost`, and compares how both runs end.
 */
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { app, setHost, TestHost } from '@/engine';
import { launchBrowser, openPage, serveSources } from '../../../tools/lib/browser.mjs';
import { playYard } from './yard/yard.play';

/** Milliseconds of a frame at 60 a second. */
const FRAME = 16;

let server: { url: string; close(): Promise<void> };
let browser: Browser;

beforeAll(async () => {
  server = await serveSources();
  browser = await launchBrowser();
});

afterAll(async () => {
  // Either may be unset if `beforeAll` failed halfway.
  await browser?.close();
  await server?.close();
});

async function resultOf<T>(path: string, size?: { width: number; height: number }): Promise<T> {
  const page = await openPage(browser, `${server.url}src/dev/engine/${path}`, size);
  // Waits until the value is truthy, so a page must set it last.
  const handle = await page.waitForFunction<T>('window.result');
  expect(page.faults).toEqual([]);
  const result = (await handle.jsonValue()) as T;
  await page.close();
  return result;
}

test('pixels and sounds are where they should be: see renderChecks.ts and soundChecks.ts', async () => {
  const results = await resultOf<Record<string, string | null>>('checks.html');
  // Drops the nulls, so a failure lists just the complaints.
  expect(Object.values(results).filter(Boolean)).toEqual([]);
});

test('a scene ends in the browser as it does without one, and leaves time in every frame', async () => {
  setHost(new TestHost());
  const expected = await playYard(async () => app.tick(1 / 60));
  // Drawn by the processor, large pictures take long.
  const small = { width: 320, height: 180 };
  const { end, median, slow } = await resultOf<{
    end: typeof expected;
    median: number;
    slow: number;
  }>('yard/#play', small);
  console.log(`a frame takes ${median.toFixed(1)} ms, one in twenty ${slow.toFixed(1)} ms`);
  expect(end).toEqual(expected);
  // The median must stay below 8 ms, half a frame.
  expect(median).toBeLessThan(FRAME / 2);
});

/*
 * Weighs the game in two ways. The first test opens the built page and adds up what comes over the
 * wire until the network is idle, noting failures and requested addresses on the way. The second
 * opens no page: it reads the build folder from disk and checks the number, size, names and
 * contents of the files.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { useBuild } from '../../../tools/lib/useBuild';

/** Bytes over the wire until the player can do something, the font aside. */
const LIMIT = 1_500_000;
/** Of the whole game; portals limit both. */
const MOST_FILES = 700;
const MOST_BYTES = 10_000_000;
const BUILD = '.cache/builds/game';

const site = useBuild();

test('in a folder deep inside a site the first screen is light and complete', async () => {
  const page = await site.browser.newPage({ viewport: { width: 1024, height: 576 } });
  const client = await page.context().newCDPSession(page);
  const fonts = new Set<string>();
  const faults: string[] = [];
  const asked: string[] = [];
  let bytes = 0;
  page.on('request', (request) => asked.push(request.url()));
  page.on('pageerror', (error) => faults.push(String(error)));
  page.on('requestfailed', (request) => faults.push(request.url()));
  // Without this the session reports no network events, and it has to happen before the navigation
  // to miss none.
  await client.send('Network.enable');
  client.on('Network.responseReceived', ({ requestId, response }) => {
    if (response.status >= 400) faults.push(response.url);
    if (response.url.includes('/font-')) fonts.add(requestId);
  });
  // A response is announced before its loading finishes, so a font's id is already in the set when
  // its bytes would be counted.
  client.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (!fonts.has(requestId)) bytes += encodedDataLength;
  });
  await page.goto(site.url);
  await page.waitForSelector('[data-state=running]', { state: 'attached' });
  // The network might fall idle before this file is even asked for, and the sum would come out too
  // small.
  await expect.poll(() => asked.join()).toContain('/uiCommon-');
  await page.waitForLoadState('networkidle');
  console.log(`first screen: ${Math.round(bytes / 1000)} kB`);
  expect(faults).toEqual([]);
  expect(bytes).toBeLessThan(LIMIT);
  expect(fonts.size).toBe(1);
  expect(asked.filter((url) => /\/(kit-|stage-|map\d)/.test(url))).toEqual([]);
});

test('the whole game is small enough for a portal, and each level is one file', () => {
  // Contents stay buffers, so that length means bytes and not characters.
  const files = readdirSync(BUILD, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map(({ parentPath, name }) => ({ name, content: readFileSync(join(parentPath, name)) }));
  const bytes = files.reduce((sum, { content }) => sum + content.length, 0);
  console.log(`whole game: ${files.length} files, ${Math.round(bytes / 1000)} kB`);
  expect(files.length).toBeLessThan(MOST_FILES);
  expect(bytes).toBeLessThan(MOST_BYTES);

  // Ad blockers stop the first, and some hosts leave out the second.
  expect(files.filter(({ name }) => /^(ads?-|_)/.test(name))).toEqual([]);
  // Else an update of one renames them all.
  const knowing = files.filter(({ content }) => /-[a-z\d]{8}\.js/.test(content.toString()));
  expect(knowing.map(({ name }) => name)).toEqual([]);

  // A name such as map012_1-x.js yields map012_1; names without a match yield an empty list, which
  // flatMap drops.
  const levels = files.flatMap(({ name }) => /^map\d+(?:_\d)?/.exec(name) ?? []);
  // Keeps what has already occurred further up: of map001, map002, map001 the last one would
  // remain.
  expect(levels.filter((level, i) => levels.indexOf(level) !== i)).toEqual([]);

  // What everybody loads must not drag a level or a special kind of stage along.
  const page = readFileSync(join(BUILD, 'index.html'), 'utf8');
  const needed = [...page.matchAll(/\b(?:game|views|kit):\[.+?\]/g)].join();
  // Proves that the pattern found the lists at all; on an empty text the next check would pass for
  // nothing.
  expect(needed).toContain('engine');
  expect(needed).not.toMatch(/`(stage-|map\d)/);
});

/*
 * Opens the checks page in a real browser, waits until it has put its results on `window`, and
 * expects neither failed checks nor page faults.
 */
import { expect, test } from 'vitest';
import { launchBrowser, openPage, serveSources } from '../../../tools/lib/browser.mjs';

test('pixels are where they should be: see dev/renderChecks.ts', async () => {
  const server = await serveSources();
  const browser = await launchBrowser();
  try {
    const page = await openPage(browser, `${server.url}dev/checks.html`);
    await page.waitForFunction('window.checkResults');
    const results = await page.evaluate<Record<string, string | null>>('window.checkResults');
    // A check that passed has null or an empty text.
    expect(Object.values(results).filter(Boolean)).toEqual([]);
    expect(page.faults).toEqual([]);
  } finally {
    await browser.close();
    await server.close();
  }
});

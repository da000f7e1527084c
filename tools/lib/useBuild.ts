import type { Browser } from 'playwright-core';
import { afterAll, beforeAll } from 'vitest';
import { launchBrowser, serveBuild } from './browser.mjs';

/** For all tests of a file: a build of the game at an address, and a browser to visit it. */
export function useBuild(...build: Parameters<typeof serveBuild>) {
  const site = {} as Awaited<ReturnType<typeof serveBuild>> & { browser: Browser };
  beforeAll(async () => {
    Object.assign(site, await serveBuild(...build));
    site.browser = await launchBrowser();
  });
  afterAll(async () => {
    await site.browser?.close();
    await site.close?.();
  });
  return site;
}

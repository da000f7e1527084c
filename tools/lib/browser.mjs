// A headless Chromium that draws WebGL, and a server for the game's sources or its build.
import { chromium } from 'playwright-core';
import { createServer, preview } from 'vite';
import { ensureBrowser, root } from './install.mjs';

const CHROMIUM_FLAGS = [
  '--use-gl=angle',
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
  '--disable-background-networking',
  '--disable-component-update',
  '--no-first-run',
  '--autoplay-policy=no-user-gesture-required',
];

/** Milliseconds for any one thing that a page is to do or to show: a busy machine is no fault. */
const PATIENCE = 180_000;

export async function launchBrowser() {
  const browser = await chromium.launch({
    executablePath: ensureBrowser(),
    args: CHROMIUM_FLAGS,
    timeout: PATIENCE,
  });
  browser.on('context', (context) => context.setDefaultTimeout(PATIENCE));
  return browser;
}

/** Serves the sources; gives the address and a function that ends the server. */
export async function serveSources() {
  const server = await createServer({
    root,
    logLevel: 'error',
    server: { port: 0, strictPort: false, hmr: false, watch: null },
  });
  await server.listen();
  return { url: server.resolvedUrls.local[0], close: () => server.close() };
}

/** What strict portals send: no code but the game's own files, and none that is made of text. */
const STRICT_POLICY = [
  "default-src 'self' data: blob:",
  "script-src 'self' 'unsafe-inline'",
  "style-src 'self' 'unsafe-inline'",
  "font-src 'self'",
].join('; ');

/**
 * Serves the game as `builds.mjs` made it for the tests, from a folder deep inside a site, as portals do.
 * The developers' build lets a test see what is on the screen. A test with servers of its own needs an empty policy.
 */
export async function serveBuild(kind = 'game', policy = STRICT_POLICY) {
  const server = await preview({
    root,
    base: '/games/zanbury/',
    logLevel: 'error',
    build: { outDir: `.cache/builds/${kind}` },
    preview: { port: 0, headers: { 'Content-Security-Policy': policy } },
  });
  return { url: server.resolvedUrls.local[0], close: () => server.close() };
}

/**
 * A page whose errors are kept in `page.faults`. Without a graphics card every frame costs much, so it draws
 * 20 a second; `allFrames` is for those who measure.
 */
export async function openPage(
  browser,
  url,
  { width = 1024, height = 576, allFrames = false } = {},
) {
  const page = await browser.newPage({ viewport: { width, height } });
  if (!allFrames) await page.addInitScript(drawLessOften);
  page.faults = [];
  page.on('pageerror', (error) => page.faults.push(String(error)));
  page.on('console', (message) => {
    if (message.type() === 'error') page.faults.push(message.text());
  });
  await page.goto(url);
  return page;
}

/** The game without a view, in a page where no frame comes by itself and no sound is made. */
export async function openStillPage(browser, url, onFault) {
  const page = await browser.newPage();
  page.on('pageerror', onFault);
  page.on('console', (message) => message.type() === 'error' && onFault(message.text()));
  await page.addInitScript(standStill);
  await page.goto(`${url}?view=none`);
  await page.waitForFunction(() => globalThis.zanbury?.ready, null, { polling: 100 });
  return page;
}

/** Old browsers run it, too: they know no `globalThis`. */
export function standStill() {
  window.requestAnimationFrame = () => 0;
  delete window.AudioContext;
}

function drawLessOften() {
  const original = globalThis.requestAnimationFrame.bind(globalThis);
  let last = 0;
  globalThis.requestAnimationFrame = (callback) =>
    original(function wait(now) {
      if (now !== last && now - last < 45) return original(wait);
      last = now;
      callback(now);
    });
}

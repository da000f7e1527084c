import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { Visitor } from '@/play/Visitor';
import { openStillPage } from '../../../tools/lib/browser.mjs';
import { useBuild } from '../../../tools/lib/useBuild';

const site = useBuild('developer');
const faults: string[] = [];

/** Drawn by the processor, large pictures take long. */
const SMALL = { width: 320, height: 180 };
/** The usual levels are laid out for the rows 30 to 210 of it. */
const SQUARE = { width: 240, height: 240 };

/** What the game offers to tools; see `developer.ts`. */
const game = () => Reflect.get(window, 'zanbury');

/** A game whose frames come when a test wants them. */
async function openGame(size = SMALL): Promise<Page> {
  const page = await openStillPage(site.browser, site.url, (fault) => faults.push(String(fault)));
  await page.setViewportSize(size);
  await page.evaluate(`globalThis.game = ${game}`);
  await page.evaluate(async (width) => {
    while (document.querySelector('canvas')!.width !== width) {
      game().app.tick(0);
      await new Promise((next) => setTimeout(next));
    }
  }, size.width);
  return page;
}

/** Lets seconds pass; the pictures and texts of a frame have time to arrive. */
const pass = (page: Page, seconds: number) =>
  page.evaluate(async (seconds) => {
    for (let frames = Math.ceil(seconds * 15); frames > 0; frames--) {
      game().app.tick(1 / 15);
      await new Promise((next) => setTimeout(next, 5));
    }
  }, seconds);

/** Takes the graphics card away, or gives it back. */
const graphicsCard = (page: Page, deed: 'loseContext' | 'restoreContext') =>
  page.evaluate(async (deed) => {
    const canvas = document.querySelector('canvas')!;
    const happened = new Promise((done) => {
      canvas.addEventListener('webglcontextlost', done, { once: true });
      canvas.addEventListener('webglcontextrestored', done, { once: true });
    });
    // Nobody can ask a lost context for it.
    const known = Reflect.get(window, 'card');
    const card = known ?? canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
    Object.assign(window, { card });
    card[deed]();
    await happened;
  }, deed);

/** The screen's pixels, drawn anew while no time passes; `bWhole` waits for pictures and letters that are on their way. */
const look = (page: Page, bWhole = true) =>
  page.evaluate(async (bWhole) => {
    const { app } = game();
    do {
      app.renderer.prepare();
      await document.fonts.ready;
      if (bWhole) await new Promise((next) => setTimeout(next, 20));
    } while (bWhole && app.renderer.isDrawing);
    const screen = document.querySelector('canvas')!;
    const { width, height } = screen;
    const copy = Object.assign(document.createElement('canvas'), { width, height });
    app.scene.opacity = 254;
    app.scene.opacity = 255;
    app.tick(0);
    const pen = copy.getContext('2d', { willReadFrequently: true })!;
    pen.drawImage(screen, 0, 0);
    return [...pen.getImageData(0, 0, width, height).data];
  }, bWhole);

/** The share of the screen that looks different. */
function difference(a: number[], b: number[]): number {
  let different = 0;
  for (let i = 0; i < a.length; i += 4) {
    if ([0, 1, 2].some((channel) => Math.abs(a[i + channel] - b[i + channel]) > 8)) different++;
  }
  return different / (a.length / 4);
}

/** Opens a view, and waits until it stands there with this part of it. */
const open = (page: Page, view: string, part: string) =>
  page.evaluate(
    async ([view, part]) => {
      await game().open(view);
      while (!game().app.scene.find(part)) await new Promise((next) => setTimeout(next));
    },
    [view, part],
  );

/** What a view looks like so many seconds after it has opened. */
async function show(page: Page, view: string, part: string, seconds: number): Promise<number[]> {
  await open(page, view, part);
  await pass(page, seconds);
  return look(page);
}

test('when a phone took the graphics card away and gives it back, every picture is there again', async () => {
  const page = await openGame();
  const comeAndGo = async () => {
    await graphicsCard(page, 'loseContext');
    // The game goes on and would draw.
    await look(page);
    await graphicsCard(page, 'restoreContext');
    return look(page);
  };
  const dialog = await show(page, 'vGuideDialog', 'CC_buttonClose', 2);
  expect(difference(await comeAndGo(), dialog)).toBe(0);
  const level = await show(page, 'map005', 'CC_nodeDoorEnd', 3);
  expect(difference(level, dialog)).toBeGreaterThan(0.3);
  expect(difference(await comeAndGo(), level)).toBe(0);
  await page.close();

  // Here it goes before anything has been drawn.
  const next = await openGame();
  await graphicsCard(next, 'loseContext');
  await show(next, 'vGuideDialog', 'CC_buttonClose', 2);
  await graphicsCard(next, 'restoreContext');
  expect(difference(await look(next), dialog)).toBeLessThan(0.1);
  await next.close();
  expect(faults).toEqual([]);
});

/** As WebKit does from when the player leaves the page until he is back. */
function drawNothingForASecond(): void {
  const { prototype } = HTMLImageElement;
  const { decode } = prototype;
  prototype.decode = () => Promise.reject(new Error('Loading was canceled.'));
  setTimeout(() => Object.assign(prototype, { decode }), 1000);
}

test('a card opens with all its pictures, also for who has left the page meanwhile', async () => {
  const page = await openGame();
  await page.evaluate(drawNothingForASecond);
  await open(page, 'vGuideDialog', 'CC_buttonClose');
  const opening = await look(page, false);
  expect(difference(opening, await look(page))).toBeLessThan(0.01);
  expect(faults).toEqual([]);
  await page.close();
});

test('in a square window sky, ground and lava go on to the edge', async () => {
  const page = await openGame(SQUARE);
  const row = (pixels: number[], y: number) =>
    pixels.slice(4 * y * SQUARE.width, 4 * (y + 1) * SQUARE.width);
  for (const [level, edge, inside] of [
    ['map010', 0, 31],
    ['map027', 239, 206],
    ['map029', 239, 206],
  ] as const) {
    const pixels = await show(page, level, 'CC_nodeRole', 1);
    expect(difference(row(pixels, edge), row(pixels, inside)), level).toBeLessThan(0.05);
  }
  await page.close();
});

test('a plain page prints nothing for its players', async () => {
  const page = await site.browser.newPage({ viewport: SMALL });
  const lines: string[] = [];
  page.on('console', (message) => lines.push(message.text()));
  await page.addInitScript(() => {
    // As in players' builds.
    Object.assign(window, { zanburySettings: { VITE_SDK_DEBUG_MODE: '0' } });
  });
  await page.goto(site.url);
  const { see, tap } = new Visitor(page);
  await tap('同意并开始');
  await see('知道了');
  expect(lines).toEqual([]);
  await page.close();
});

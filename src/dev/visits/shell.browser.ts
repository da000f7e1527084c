import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { useBuild } from '../../../tools/lib/useBuild';

const site = useBuild('developer');

/** Drawn by the processor, large pictures take long. */
const SMALL = { width: 320, height: 180 };

/** What the game offers to tools; see `developer.ts`. */
const game = () => Reflect.get(window, 'zanbury');

async function openGame(page: Page): Promise<Page> {
  await page.addInitScript(`globalThis.game = ${game}`);
  await page.goto(`${site.url}?view=vFirstScene`);
  await page.waitForFunction(() => game()?.ready);
  return page;
}

/** Changes scenes with the game's own black fade, back and forth, as fast as the machine can. */
const changeScenes = (page: Page, times: number) =>
  page.evaluate(async (times) => {
    const { app, mgrDirector } = game();
    const left: WeakRef<object>[] = [];
    Object.assign(window, { left });
    const goTo = async (name: string, context: object) => {
      let there = false;
      mgrDirector.warpSceneWithEffect(name, context, () => (there = true));
      while (!there) {
        app.tick(4 / 60);
        await new Promise((next) => setTimeout(next));
      }
      left.push(new WeakRef(mgrDirector.getSceneRoot().children.at(-1)));
    };
    for (let i = 0; i < times; i++) {
      await goTo('vGameScene', { stageId: 1 });
      await goTo('vFirstScene', { fOnAgreed() {} });
    }
  }, times);

/** Counts what the game keeps on the graphics card. */
function countTextures(): void {
  const { prototype } = WebGL2RenderingContext;
  const { createTexture, deleteTexture } = prototype;
  const textures = new Set<WebGLTexture>();
  prototype.createTexture = function () {
    const texture = createTexture.call(this);
    textures.add(texture);
    return texture;
  };
  prototype.deleteTexture = function (texture) {
    if (texture) textures.delete(texture);
    deleteTexture.call(this, texture);
  };
  Object.assign(window, { textures });
}

const texturesOf = (page: Page) =>
  page.evaluate<number>(() => Reflect.get(window, 'textures').size);

async function heapMegabytes(page: Page): Promise<number> {
  const client = await page.context().newCDPSession(page);
  // What the first round lets go of may hold more.
  for (let round = 0; round < 3; round++) await client.send('HeapProfiler.collectGarbage');
  const { usedSize } = await client.send('Runtime.getHeapUsage');
  await client.detach();
  return usedSize / 1e6;
}

test('fifty scene changes leave nothing behind', async () => {
  const page = await site.browser.newPage({ viewport: SMALL });
  await page.addInitScript(countTextures);
  await openGame(page);
  await changeScenes(page, 5);
  const heap = await heapMegabytes(page);
  const textures = await texturesOf(page);
  await changeScenes(page, 25);
  const grown = (await heapMegabytes(page)) - heap;
  const added = (await texturesOf(page)) - textures;
  const scenes = await page.evaluate(
    () => Reflect.get(window, 'left').filter((scene: WeakRef<object>) => scene.deref()).length,
  );
  console.log(
    `after 50 scene changes: ${grown.toFixed(1)} MB and ${added} textures more, ${scenes} scenes`,
  );
  expect(scenes).toBeLessThan(3);
  expect(added).toBeLessThan(textures / 10);
  expect(grown).toBeLessThan(5);
  await page.close();
});

test('a tab that is killed while it saves leaves a whole record', async () => {
  const context = await site.browser.newContext({ viewport: SMALL });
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
  await page.waitForFunction(() => game().mgrRecord.record.__age__ > 20);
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

test('without a network the player goes back to what there is, and on when it returns', async () => {
  const context = await site.browser.newContext({ viewport: SMALL });
  const page = await openGame(await context.newPage());
  const scene = () => page.evaluate(() => game().app.scene.find('sceneRoot').children[0].name);
  const has = (name: string, bThere = true) =>
    page.waitForFunction(([name, bThere]) => !!game().app.scene.find(name) === bThere, [
      name,
      bThere,
    ] as const);
  const goTo = (name: string) =>
    page.evaluate((name) => game().mgrDirector.warpSceneWithEffect(name, { stageId: 1 }), name);

  await goTo('vHubScene');
  await has('vHubScene');
  await context.setOffline(true);
  await goTo('vGameScene');
  await has('retryPanel');
  await page.mouse.click(122, 111);
  await has('retryPanel', false);
  expect(await scene()).toBe('vHubScene');
  await context.setOffline(false);
  await page.waitForFunction(() => navigator.onLine);
  await goTo('vGameScene');
  await has('vGameScene');
  await context.close();
});

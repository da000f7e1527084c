// npm run soak [stages …] -- [--old]
// Wins all stages twice in one sitting in the browser, with drawing on. It tells of faults, of memory that grows and of
// the dearest frames. It takes too long for every run of the tests.
// With --old it wins them once in a Chromium of 2018, and tells only of faults.
import { readArgs } from './lib/args.mjs';
import { ensureBrowser, ensureFont, ensurePackages, fail } from './lib/install.mjs';

/** So many times what the middle stage's frames cost may those of the dearest. */
const DEAREST_FRAME = 15;
/** Stages from one look at the memory to the next. */
const STRETCH = 100;
/** The first lap brings code and figures, which stay. So many times its memory may the second end with. */
const MOST_GROWTH = 1.1;
/** Side by side, as each takes some seconds for a stage. Pages of one browser would wait for each other's drawing. */
const OLD_BROWSERS = 3;

const { values, positionals: wished } = readArgs({ old: { type: 'boolean', default: false } });

ensurePackages();
ensureFont();
const { build } = await import('./lib/builds.mjs');
const { launchBrowser, openStillPage, serveBuild } = await import('./lib/browser.mjs');
const { ensureOldBrowser, openOldPage } = await import('./lib/oldBrowser.mjs');

if (values.old) ensureOldBrowser();
else ensureBrowser();
// Unbuilt sources take several times the memory.
build('developer');
const server = await serveBuild('developer');
const reports = [];
await (values.old ? winInOldBrowsers() : soak());
await server.close();
process.exit();

async function winInOldBrowsers() {
  const opening = Array.from({ length: OLD_BROWSERS }, () => openOldPage(server.url, complain));
  const pages = await Promise.all(opening);
  const names = await stagesFor(pages[0]);
  await playAll(names, pages);
  const won = reports.filter(({ faults }) => !faults.length);
  console.log(`${won.length} of ${names.length} stages are won`);
}

async function soak() {
  const browser = await launchBrowser();
  const page = await openStillPage(browser, server.url, complain);
  await page.setViewportSize({ width: 1024, height: 576 });
  const devTools = await page.context().newCDPSession(page);
  const names = await stagesFor(page);
  const memory = [];
  for (const lap of [0, 1]) {
    for (let i = 0; i < names.length; i += STRETCH) {
      await playAll(names.slice(i, i + STRETCH), [page]);
      memory[lap] = await tellMemory(devTools);
    }
  }
  if (memory[1] > memory[0] * MOST_GROWTH) complain('memory grows though nothing new is loaded');
  tellDearest();
  await browser.close();
}

async function stagesFor(page) {
  const { names, error } = await page.evaluate(
    (wished) =>
      window.zanbury
        .soak()
        .then((soak) => ({ names: soak.stageNames(wished) }))
        .catch(({ message }) => ({ error: message })),
    wished,
  );
  return names ?? fail(error);
}

/** Each page takes the next stage that none has taken. */
async function playAll(names, pages) {
  const queue = names.values();
  const play = async (page) => {
    for (const name of queue) {
      const report = await page.evaluate(
        (name) => window.zanbury.soak().then((soak) => soak.playOn(name)),
        name,
      );
      reports.push({ name, ...report });
      for (const fault of report.faults) complain(`${name}: ${fault}`);
    }
  };
  await Promise.all(pages.map(play));
}

async function tellMemory(devTools) {
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  const pictures = Math.max(...reports.slice(-STRETCH).map((report) => report.pictures));
  const heap = (usedSize / 2 ** 20).toFixed(0);
  console.log(`after ${reports.length} stages: heap ${heap} MB, at most ${pictures} pictures`);
  return usedSize;
}

function tellDearest() {
  reports.sort((a, b) => b.frameCost - a.frameCost);
  // Browsers' clocks tell no less than a tenth.
  const usual = Math.max(0.1, reports[reports.length >> 1].frameCost);
  const costs = reports.slice(0, 8).map(({ name, frameCost }) => `${name} ${frameCost.toFixed(1)}`);
  console.log(`dearest frames, in ms: ${costs.join(', ')}; in the middle ${usual.toFixed(1)}`);
  if (reports[0].frameCost > DEAREST_FRAME * usual) {
    complain(`a frame costs more than ${DEAREST_FRAME} times what is usual`);
  }
}

function complain(fault) {
  console.log(`fault: ${fault}`);
  process.exitCode = 1;
}

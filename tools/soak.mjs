// npm run soak [stages …]: wins all stages twice in one sitting in the browser, with drawing on. It tells of faults,
// of memory that grows and of the dearest frames. It takes too long for every run of the tests.
import { ensureBrowser, ensureFont, ensurePackages } from './lib/install.mjs';

/** So many times what the middle stage's frames cost may those of the dearest. */
const DEAREST_FRAME = 15;
/** Stages from one look at the memory to the next. */
const STRETCH = 100;
/** The first lap brings code and figures, which stay. So many times its memory may the second end with. */
const MOST_GROWTH = 1.1;

ensurePackages();
ensureBrowser();
ensureFont();
const { build } = await import('./lib/builds.mjs');
const { launchBrowser, openStillPage, serveBuild } = await import('./lib/browser.mjs');

// Unbuilt sources take several times the memory.
build('developer');
const server = await serveBuild('developer');
const browser = await launchBrowser();
const page = await openStillPage(browser, server.url, complain);
await page.setViewportSize({ width: 1024, height: 576 });
const devTools = await page.context().newCDPSession(page);
const sitting = await page.evaluateHandle('zanbury.soak()');

const wished = process.argv.slice(2);
const names = wished.length ? wished : await sitting.evaluate((soak) => soak.stageNames());
const reports = [];
const [afterOneLap, afterTwo] = [await playLap(), await playLap()];
if (afterTwo > afterOneLap * MOST_GROWTH) complain('memory grows though nothing new is loaded');

reports.sort((a, b) => b.frameCost - a.frameCost);
// Browsers' clocks tell no less than a tenth.
const usual = Math.max(0.1, reports[reports.length >> 1].frameCost);
const costs = reports.slice(0, 8).map(({ name, frameCost }) => `${name} ${frameCost.toFixed(1)}`);
console.log(`dearest frames, in ms: ${costs.join(', ')}; in the middle ${usual.toFixed(1)}`);
if (reports[0].frameCost > DEAREST_FRAME * usual) {
  complain(`a frame costs more than ${DEAREST_FRAME} times what is usual`);
}

await browser.close();
await server.close();
process.exit();

/** Gives the bytes of the heap at its end. */
async function playLap() {
  for (const [i, name] of names.entries()) {
    if (i && i % STRETCH === 0) await tellMemory();
    const report = await sitting.evaluate((soak, name) => soak.playOn(name), name);
    reports.push({ name, ...report });
    for (const fault of report.faults) complain(`${name}: ${fault}`);
  }
  return tellMemory();
}

async function tellMemory() {
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  const pictures = Math.max(...reports.slice(-STRETCH).map((report) => report.pictures));
  const heap = (usedSize / 2 ** 20).toFixed(0);
  console.log(`after ${reports.length} stages: heap ${heap} MB, at most ${pictures} pictures`);
  return usedSize;
}

function complain(fault) {
  console.log(`fault: ${fault}`);
  process.exitCode = 1;
}

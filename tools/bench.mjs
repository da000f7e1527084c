// npm run bench: what a frame of the engine costs beside bare planck and bare PixiJS on the same scene,
// and how many times faster than life a level is played without a screen.
import { spawnSync } from 'node:child_process';
import { readArgs } from './lib/args.mjs';
import { ensureBrowser, ensurePackages, root } from './lib/install.mjs';

/** What the project holds itself to. Only ratios are judged: they are the same on a slow machine. */
const MOST_COST = 1.3;
/** Share by which the scenes' contacts may differ: two heaps of crates never settle quite alike. */
const SAME_WORK = 0.01;

readArgs({});
ensurePackages();
ensureBrowser();
const { launchBrowser, openPage, serveSources } = await import('./lib/browser.mjs');

const server = await serveSources();
const browser = await launchBrowser();
const page = await openPage(browser, `${server.url}src/dev/engine/bench.html`, {
  width: 1024,
  height: 1160,
  allFrames: true,
});
let result;
for (let frames = 0; !result; ) {
  // As long as there are new frames, it goes on.
  await page.waitForFunction((old) => globalThis.bench || globalThis.frames > old, frames);
  [frames, result] = await page.evaluate(() => [globalThis.frames, globalThis.bench]);
}
const { engine, bare, ratio, contacts } = result;
await browser.close();
await server.close();

// So many runs that starting up doesn't count.
const plays = ['map002', 'map007', 'map012', 'map024', 'map031', '--runs', '100', '--quiet'];
const played = spawnSync('node', ['tools/play.mjs', ...plays], { cwd: root, encoding: 'utf8' });
const [speed] = /\d+ times faster than life/.exec(played.stdout) ?? [];

console.log(
  `300 bodies and 600 sprites: ${engine.toFixed(2)} ms a frame, bare ${bare.toFixed(2)} ms`,
);
judge(
  `both do the same work: ${contacts.engine} contacts in all frames, bare ${contacts.bare}`,
  Math.abs(contacts.engine / contacts.bare - 1) <= SAME_WORK,
);
judge(
  `${ratio.toFixed(2)} times bare planck and PixiJS (at most ${MOST_COST})`,
  ratio <= MOST_COST,
);
judge(`playthroughs run ${speed ?? 'not at all'}`, !!speed);

function judge(text, good) {
  console.log(`${good ? 'ok  ' : 'FAIL'} ${text}`);
  if (!good) process.exitCode = 1;
}

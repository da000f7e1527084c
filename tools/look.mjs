// npm run look <view or level> -- [--play] [--size 1024x576] [--context '{"stageId":3}'] [--wait 2.5]
// Saves pictures of a view, or of a level at its opening, while it is played and at its end.
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { ensureBrowser, ensureFont, ensurePackages, fail, root } from './lib/install.mjs';

ensurePackages();
ensureBrowser();
ensureFont();
const { launchBrowser, openPage, serveSources } = await import('./lib/browser.mjs');

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    play: { type: 'boolean', default: false },
    size: { type: 'string', default: '1024x576' },
    context: { type: 'string', default: '{}' },
    wait: { type: 'string', default: '2.5' },
  },
});
const [name] = positionals;
if (!name) fail('Say what to look at: npm run look map008, npm run look vHubScene.');

const [width, height] = values.size.split('x').map(Number);
const folder = join(root, '.cache/look');
mkdirSync(folder, { recursive: true });

const server = await serveSources();
const browser = await launchBrowser();
const page = await openPage(browser, `${server.url}?view=none`, { width, height });
await page.waitForFunction(() => globalThis.zanbury?.ready, null, { timeout: 60_000 });

/** Waits in the game's own time, since a busy machine plays slowly. */
const letPlay = (seconds) =>
  page.evaluate(async (span) => {
    const { app } = globalThis.zanbury;
    const end = app.time + span;
    while (app.time < end) await new Promise((resolve) => requestAnimationFrame(resolve));
  }, seconds);

const shoot = async (moment) => {
  const path = join(folder, `${name}-${width}x${height}-${moment}.png`);
  await page.screenshot({ path });
  console.log(path);
};

if (values.play) await lookWhilePlaying();
else {
  await page.evaluate(
    ([view, context]) => globalThis.zanbury.open(view, context),
    [name, JSON.parse(values.context)],
  );
  await letPlay(Number(values.wait));
  await shoot('opening');
}

for (const fault of page.faults) console.log(`fault: ${fault}`);
await browser.close();
await server.close();
process.exit(page.faults.length ? 1 : 0);

async function lookWhilePlaying() {
  let outcome = null;
  page
    .evaluate((level) => globalThis.zanbury.play(level), name)
    .then(
      (end) => (outcome = end),
      (error) => (outcome = { end: 'stuck', fault: String(error) }),
    );
  await letPlay(1.5);
  await shoot('opening');
  for (let shot = 1; !outcome; shot++) {
    await letPlay(1.5);
    if (!outcome) await shoot(`play${shot}`);
  }
  await letPlay(1.2);
  await shoot('end');
  console.log(`${outcome.end} ${outcome.fault ?? ''}`);
}

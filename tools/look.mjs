// npm run look <views or stages …> -- [--play] [--sheet] [--shapes | --size 1024x576] [--moments 4] [--seed 1]
//                                     [--context '{"partId":10005}'] [--wait 2.5]
// Saves pictures of views and stages. With --play: the opening, moments of the win, its end, and each loss.
// --shapes takes 16:9, 4:3 and a wide phone. --sheet puts the pictures of a level, or several openings, into one.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { decimal, json, readArgs, size, whole } from './lib/args.mjs';
import { ensureBrowser, ensureFont, ensurePackages, fail, root } from './lib/install.mjs';

const OPENINGS_A_SHEET = 12;

const { values, positionals: names } = readArgs({
  play: { type: 'boolean', default: false },
  sheet: { type: 'boolean', default: false },
  shapes: { type: 'boolean', default: false },
  size: size('1024x576'),
  moments: whole('4'),
  seed: whole('1'),
  context: json('{}'),
  wait: decimal('2.5'),
});
if (!names.length) fail('Say what to look at: npm run look map008, npm run look vHubScene.');

ensurePackages();
ensureBrowser();
ensureFont();
const { launchBrowser, openStillPage, serveSources } = await import('./lib/browser.mjs');

const folder = join(root, '.cache/look');
mkdirSync(folder, { recursive: true });

const server = await serveSources();
const browser = await launchBrowser();
const page = await openStillPage(browser, server.url, complain);
const studio = await page.evaluateHandle('import("/src/dev/look/index.ts")');

const shapes = values.shapes ? await studio.evaluate((look) => look.SHAPES) : [values.size];
const namesASheet = values.play || !values.sheet ? 1 : OPENINGS_A_SHEET / shapes.length;
for (let i = 0; i < names.length; i += namesASheet) {
  for (const name of names.slice(i, i + namesASheet)) {
    for (const shape of shapes) await shoot(name, shape);
  }
  await save(values.sheet ? `${names[i]}-sheet` : undefined);
}

await browser.close();
await server.close();
process.exit();

/** The whole story is told in the first shape; the others show that it fits them. */
async function shoot(name, shape) {
  const isFirst = shape === shapes[0];
  await page.setViewportSize(shape);
  const faults = await studio.evaluate((look, wish) => look.shoot(wish), {
    name,
    play: values.play,
    seed: values.seed,
    context: values.context,
    wait: values.wait,
    moments: isFirst ? values.moments : 1,
    isWhole: isFirst,
  });
  for (const fault of faults) complain(`${name}: ${fault}`);
}

async function save(sheet) {
  for (const [file, base64] of await studio.evaluate((look, name) => look.develop(name), sheet)) {
    const path = join(folder, `${file.replaceAll(':', '_')}.png`);
    writeFileSync(path, base64, 'base64');
    console.log(path);
  }
}

function complain(fault) {
  console.log(`fault: ${fault}`);
  process.exitCode = 1;
}

// npm test: everything, in the order in which faults are cheapest to find.
import { spawnSync } from 'node:child_process';
import { ensureBrowser, ensureFont, ensurePackages, root } from './lib/install.mjs';

ensurePackages();
const browser = ensureBrowser();
ensureFont();

const vitest = ['node_modules/vitest/vitest.mjs', 'run'];
const steps = [
  ['types', 'node', ['node_modules/typescript/bin/tsc']],
  ['lint', 'node', ['node_modules/@biomejs/biome/bin/biome', 'ci', '.']],
  ['unit tests', 'node', vitest],
  ['playthroughs', 'node', ['tools/play.mjs']],
  ['browser tests', 'node', [...vitest, '--config', 'vitest.browser.config.ts']],
];

const failed = [];
for (const [name, command, args] of steps) {
  console.log(`\n=== ${name}`);
  const started = Date.now();
  const env = { ...process.env, CHROME_PATH: browser };
  const result = spawnSync(command, args, { cwd: root, stdio: 'inherit', env });
  const seconds = ((Date.now() - started) / 1000).toFixed(1);
  const passed = result.status === 0;
  console.log(`--- ${name}: ${passed ? 'passed' : 'FAILED'} in ${seconds} s`);
  if (!passed) failed.push(name);
}

console.log(failed.length ? `\nFAILED: ${failed.join(', ')}` : '\nAll of it works.');
console.log(`${steps.length - failed.length} passed, ${failed.length} failed`);
process.exit(failed.length ? 1 : 0);

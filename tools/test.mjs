// npm test: everything, in the order in which faults are cheapest to find.
import { spawn } from 'node:child_process';
import { ensureBrowser, ensureFont, ensurePackages, root } from './lib/install.mjs';

ensurePackages();
const env = { ...process.env, CHROME_PATH: ensureBrowser() };
if (process.stdout.isTTY) env.FORCE_COLOR ??= '1';
ensureFont();

/** Milliseconds without a word after which it says what it is at. */
const SILENCE = 60_000;

const vitest = ['node_modules/vitest/vitest.mjs', 'run'];
/** What stands in one row runs side by side, since one of it leaves most of the machine idle. */
const rows = [
  [
    ['types', ['node_modules/typescript/bin/tsc']],
    ['lint', ['node_modules/@biomejs/biome/bin/biome', 'ci', '.']],
  ],
  [['unit tests', vitest]],
  [
    ['players of code', ['tools/play.mjs', '--all', '--short', '--quiet']],
    ['browser tests', [...vitest, '--config', 'vitest.browser.config.ts']],
  ],
];

const began = Date.now();
const minutes = () => ((Date.now() - began) / 60_000).toFixed(1);
const running = new Set();
const failed = [];
const signOfLife = setInterval(() => {
  console.log(`… ${[...running].join(' and ')} still running after ${minutes()} minutes`);
}, SILENCE);
for (const row of rows) {
  for (const step of row.map(start)) await finish(step);
}

clearInterval(signOfLife);
const verdict = failed.length ? `FAILED: ${failed.join(', ')}` : 'All of it works';
console.log(`\n${verdict} (${minutes()} minutes).`);
console.log(`${rows.flat().length - failed.length} passed, ${failed.length} failed`);
process.exitCode = failed.length ? 1 : 0;

function start([name, args]) {
  const started = Date.now();
  const child = spawn('node', args, { cwd: root, env, stdio: ['ignore', 'pipe', 'pipe'] });
  running.add(name);
  const step = { name, seconds: 0, print: null, waiting: [] };
  const hear = (text) => (step.print ? step.print(text) : step.waiting.push(text));
  child.stdout.on('data', hear);
  child.stderr.on('data', hear);
  step.ended = new Promise((resolve) => {
    child.on('close', (code) => {
      running.delete(name);
      step.seconds = (Date.now() - started) / 1000;
      resolve(code === 0);
    });
  });
  return step;
}

/** Shows what the step has said so far, and then what it says. */
async function finish(step) {
  console.log(`\n=== ${step.name}`);
  step.print = (text) => {
    process.stdout.write(text);
    signOfLife.refresh();
  };
  for (const text of step.waiting) step.print(text);
  const bPassed = await step.ended;
  const end = bPassed ? 'passed' : 'FAILED';
  console.log(`--- ${step.name}: ${end} in ${step.seconds.toFixed(1)} s`);
  if (!bPassed) failed.push(step.name);
}

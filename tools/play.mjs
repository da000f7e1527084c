// npm run play [map008 …]: plays the playthroughs without a screen, through the real inputs.
// With --speed it says how many times faster than life they run once everything is loaded.
import { createServer, createServerModuleRunner } from 'vite';
import { ensurePackages, fail, root } from './lib/install.mjs';

ensurePackages();
const server = await createServer({
  root,
  logLevel: 'error',
  appType: 'custom',
  server: { middlewareMode: true, hmr: false, ws: false, watch: null },
});
const runner = createServerModuleRunner(server.environments.ssr, { hmr: false });
const { playLevels } = await runner.import('/src/dev/play/command.ts');

const names = process.argv.slice(2).filter((word) => !word.startsWith('--'));
if (process.argv.includes('--speed')) await measureSpeed();

const started = Date.now();
const results = await playLevels(names, ({ level, passed, end, control, seconds, took, fault }) => {
  const speed = Math.round((seconds * 1000) / took);
  const mark = passed ? 'ok  ' : 'FAIL';
  console.log(
    `${mark} ${level.padEnd(8)} ${end} with ${control} in ${seconds.toFixed(1)} s (${speed}x)`,
  );
  if (!passed && fault) console.log(`     ${fault.replaceAll('\n', '\n     ')}`);
});
await server.close();

const failed = results.filter((result) => !result.passed).length;
for (const name of names) {
  if (!results.some((result) => result.level === name)) fail(`There is no playthrough of ${name}.`);
}
const played = results.reduce((sum, result) => sum + result.seconds, 0);
const took = (Date.now() - started) / 1000;
console.log(`${played.toFixed(0)} s of play in ${took.toFixed(1)} s`);
console.log(`${results.length - failed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);

async function measureSpeed() {
  await playLevels(names, () => {});
  const warm = await playLevels(names, () => {});
  const sum = (key) => warm.reduce((total, result) => total + result[key], 0);
  const speed = Math.floor((sum('seconds') * 1000) / sum('took'));
  console.log(`${speed} times faster than life`);
  process.exit(0);
}

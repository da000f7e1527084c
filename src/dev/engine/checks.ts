/*
 * Starts the engine, looks at its canvas, then runs the drawing and sound checks one after another
 * and publishes what they found.
 */
import '@/plugins';
// Runs the checks that need a browser; `window.result` then holds null or a complaint for each.
import { registerFiles } from '@/engine';
import { startBrowser } from '@/engine/startBrowser';
import { isBlack, renderChecks } from './renderChecks';
import { soundChecks } from './soundChecks';

registerFiles(import.meta.glob('/resources/skeleton/*.json'));
registerFiles(import.meta.glob('/resources/skeleton/*.svg', { query: '?raw' }));

const results: Record<string, string | null> = {};

const canvas = await startBrowser(document.getElementById('game')!);
// Has to come before the checks, which draw scenes of their own.
results['the canvas has a picture when it comes into the page'] = isBlack(canvas) ? 'black' : null;
for (const [name, check] of Object.entries({ ...renderChecks, ...soundChecks })) {
  // A rejection becomes text, so the remaining checks still run.
  results[name] = await check().then(
    () => null,
    (error) => String(error),
  );
}
Object.assign(window, { result: results });

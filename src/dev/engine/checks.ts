import '@/plugins';
// Runs the checks that need a screen; `window.result` then holds null or a complaint for each.
import { registerFiles } from '@/engine';
import { startBrowser } from '@/engine/startBrowser';
import { checks } from './renderChecks';

registerFiles(import.meta.glob('/resources/skeleton/*.json'));
registerFiles(import.meta.glob('/resources/skeleton/*.svg', { query: '?raw' }));

const results: Record<string, string | null> = {};

await startBrowser(document.getElementById('game')!);
for (const [name, check] of Object.entries(checks)) {
  results[name] = await check().then(
    () => null,
    (error) => String(error),
  );
}
Object.assign(window, { result: results });

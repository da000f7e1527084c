import '@/plugins';
// The yard on the screen: /src/dev/engine/yard/ to play it by hand, /src/dev/engine/yard/#play to see and measure its playthrough.
import { app } from '@/engine';
import { startBrowser } from '@/engine/startBrowser';
import { openYard, playYard } from './yard.play';

const isPlayed = location.hash === '#play';
await startBrowser(document.getElementById('game')!, !isPlayed);
if (isPlayed) Object.assign(window, { result: await playAndMeasure() });
else openYard();

async function playAndMeasure() {
  const costs: number[] = [];
  const end = await playYard(async () => {
    if (app.frame % 4 === 0) await new Promise(requestAnimationFrame);
    const began = performance.now();
    app.tick(1 / 60);
    costs.push(performance.now() - began);
  });
  costs.sort((a, b) => a - b);
  const at = (part: number) => costs[Math.floor(costs.length * part)];
  return { end, median: at(0.5), slow: at(0.95) };
}

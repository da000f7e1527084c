import './plugins';
import { isNetworkFault, startBrowser } from '@/engine';

async function main(): Promise<void> {
  // The game's code arrives while the browser makes itself ready to draw.
  const [{ startGame }] = await Promise.all([
    import('./app/game'),
    startBrowser(document.getElementById('game')!),
  ]);
  await startGame();
}

// The page has words for each state; see index.html.
main().then(
  () => (document.body.dataset.state = 'running'),
  (fault) => {
    console.error(fault);
    document.body.dataset.state = isNetworkFault(fault) ? 'lost' : 'unfit';
  },
);

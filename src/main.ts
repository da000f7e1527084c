import './plugins';
import { isNetworkFault, startBrowser } from '@/engine';

/** True in development, and in builds made with `VITE_DEVELOPER=1`. Players fetch none of it. */
const FOR_DEVELOPERS = import.meta.env.DEV || import.meta.env.VITE_DEVELOPER === '1';

async function main(): Promise<void> {
  // The game's code arrives while the browser makes itself ready to draw.
  const [{ startGame }] = await Promise.all([
    import('./app/game'),
    startBrowser(document.getElementById('game')!),
  ]);
  const developer = FOR_DEVELOPERS ? await import('./dev/developer') : null;
  await startGame(developer?.openDeveloperDoors);
}

// The page has words for each state; see index.html.
main().then(
  () => (document.body.dataset.state = 'running'),
  (fault) => {
    console.error(fault);
    document.body.dataset.state = isNetworkFault(fault) ? 'lost' : 'unfit';
  },
);

import './plugins/builtIns';
import './plugins/bring';
import { beginAnew } from './engine/beginAnew';

/** True in development, and in builds made with `VITE_DEVELOPER=1`. Players fetch none of it. */
const FOR_DEVELOPERS = import.meta.env.DEV || import.meta.env.VITE_DEVELOPER === '1';

async function main(): Promise<void> {
  tell('starting');
  // The game's code arrives while the browser makes itself ready to draw.
  const [{ startGame }] = await Promise.all([
    untilThere(() => import('./app/game')),
    prepareToDraw(),
  ]);
  const developer = FOR_DEVELOPERS ? await import('./dev/developer') : null;
  await startGame(developer?.openDeveloperDoors);
}

async function prepareToDraw(): Promise<void> {
  const [{ startBrowser }] = await Promise.all([
    untilThere(() => import('./engine/startBrowser')),
    untilThere(() => import('./plugins/InitEngine')),
  ]);
  await startBrowser(document.getElementById('game')!);
}

/** What a weak network keeps back is asked for again when the player says so. */
async function untilThere<T>(fetchFile: () => Promise<T>): Promise<T> {
  try {
    return await fetchFile();
  } catch (fault) {
    const { name } = fault as Error;
    if (name !== 'NetworkError' && name !== 'NotFoundError') throw fault;
    tell('lost');
    const button = document.querySelector<HTMLElement>('#lost button')!;
    button.onclick = null;
    // Only what is gone needs a new page.
    if (name === 'NotFoundError') button.addEventListener('click', beginAnew);
    await new Promise((clicked) => button.addEventListener('click', clicked, { once: true }));
    tell('starting');
    return untilThere(fetchFile);
  }
}

/** The page has words for each state; see index.html. */
function tell(state: 'starting' | 'running' | 'lost' | 'unfit'): void {
  document.body.dataset.state = state;
}

main().then(
  () => tell('running'),
  (fault) => {
    console.error(fault);
    tell('unfit');
  },
);

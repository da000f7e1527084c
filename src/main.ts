import './plugins/builtIns';
import './plugins/bring';

/** True in development, and in builds made with `VITE_DEVELOPER=1`. Players fetch none of it. */
const FOR_DEVELOPERS = import.meta.env.DEV || import.meta.env.VITE_DEVELOPER === '1';

async function main(): Promise<void> {
  // The game's code arrives while the browser makes itself ready to draw.
  const [{ startGame }] = await Promise.all([
    untilThere(() => import('./app/game')),
    prepareToDraw(),
  ]);
  const developer = FOR_DEVELOPERS ? await import('./dev/developer') : null;
  await startGame(developer?.openDeveloperDoors);
}

async function prepareToDraw(): Promise<void> {
  await untilThere(() => import('./plugins/InitEngine'));
  const { startBrowser } = await untilThere(() => import('./engine/startBrowser'));
  await startBrowser(document.getElementById('game')!);
}

/** What a weak network keeps back is asked for again when the player says so. */
async function untilThere<T>(fetchFile: () => Promise<T>): Promise<T> {
  try {
    return await fetchFile();
  } catch (fault) {
    if ((fault as Error).name !== 'NetworkError') throw fault;
  }
  const button = document.querySelector<HTMLElement>('#lost button')!;
  // It would begin the page anew, which helps only when a file is gone.
  button.onclick = null;
  tell('lost');
  await new Promise((clicked) => button.addEventListener('click', clicked, { once: true }));
  tell('starting');
  return untilThere(fetchFile);
}

/** The page has words for each state; see index.html. */
function tell(state: 'starting' | 'running' | 'lost' | 'unfit'): void {
  document.body.dataset.state = state;
}

main().then(
  () => tell('running'),
  (fault) => {
    console.error(fault);
    tell(fault.name === 'NotFoundError' ? 'lost' : 'unfit');
  },
);

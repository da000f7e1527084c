import { app } from '@/engine';
import { DialogBase, getViewClass, loadView } from '@/framework';
import { loadGame } from '@/shell/loading/loadGame';
import { mgrDirector } from '@/shell/mgrDirector';

/** True in development, and in builds made with `VITE_DEVELOPER=1`. */
const IS_OPEN = import.meta.env.DEV || import.meta.env.VITE_DEVELOPER === '1';

/**
 * Lets tools and developers look at any view: `zanbury.open('vShopDialog', { shopId: 3 })` in the page, or
 * `?view=vHubScene&context={"bFromLoadingScene":true}` in its address. True when the address names a view, which
 * then opens in place of the loading scene.
 */
export function openDeveloperDoors(): boolean {
  if (!IS_OPEN) return false;
  Object.assign(window, { zanbury: { app, open } });
  const wishes = new URLSearchParams(location.search);
  const view = wishes.get('view');
  if (!view) return false;
  loadGame(() => open(view, JSON.parse(wishes.get('context') ?? '{}')));
  return true;
}

async function open(name: string, context: object = {}): Promise<void> {
  await loadView(name);
  if (getViewClass(name)?.prototype instanceof DialogBase) mgrDirector.openDialog(name, context);
  else mgrDirector.enterScene(name, context);
}

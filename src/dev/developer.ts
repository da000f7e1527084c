import { app, physics } from '@/engine';
import { lookFor } from '@/play/lookFor';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { loadGame } from '@/shell/loading/loadGame';
import { mgrRecord } from '@/shell/record/mgrRecord';

/**
 * Lets tools and developers look at any view or stage: `zanbury.open('vPartTrialDialog', { partId: 10005 })` in the
 * page, or `?view=map008` or `?view=puzzle:3` in its address, which then opens in place of the loading scene. `?view=none`
 * opens nothing yet.
 * `zanbury.play('map008')` plays the level's playthrough on the screen, `zanbury.lookFor('开始游戏')` tells where
 * something is.
 */
export function openDeveloperDoors(): boolean {
  const soak = () => import('./look/soak');
  const doors = { app, mgrDirector, mgrRecord, open, play, lookFor, soak, ready: false };
  Object.assign(window, { zanbury: doors });
  const workshop = import('./workshop');
  const wishes = new URLSearchParams(location.search);
  const view = wishes.get('view');
  if (!view) return false;
  loadGame(async () => {
    physics.enabled = true;
    mgrSdk.onLoadingComplete();
    await workshop;
    if (view !== 'none') await open(view, JSON.parse(wishes.get('context') ?? '{}'));
    doors.ready = true;
  });
  return true;
}

async function play(level: string): Promise<unknown> {
  return (await import('@/play/inBrowser')).play(level);
}

async function open(name: string, context: object = {}): Promise<void> {
  await (await import('@/play/openByName')).openByName(name, context);
}

import { app, assets, physics, setHost, TestHost } from '@/engine';
import { Manager } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { loadGame } from '@/shell/loading/loadGame';
import { init } from './init';
import './modules';

/**
 * Starts the whole game without a screen, with tables read and managers awake: any view can be opened then.
 * Give a host whose storage holds a record to go on from there.
 */
export async function startHeadless(host = new TestHost()): Promise<TestHost> {
  setHost(host);
  app.reset();
  Manager._managerInstances.length = 0;
  init();
  mgrDirector.refreshSceneSize();
  loadGame(() => {});
  await assets.whenIdle();
  physics.enabled = true;
  return host;
}

/** Lets frames and the machine's clock run side by side, and gives what loads meanwhile its turn. */
export async function play(host: TestHost, seconds: number): Promise<void> {
  for (let frames = Math.ceil(seconds * 60 - 1e-6); frames > 0; frames--) {
    host.clock.advance(1 / 60);
    app.tick(1 / 60);
    await assets.whenIdle();
  }
}

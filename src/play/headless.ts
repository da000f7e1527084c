import { app, assets, physics, setHost, TestHost } from '@/engine';
import { loadGame } from '@/shell/loading/loadGame';
import { mgrDirector } from '@/shell/mgrDirector';
import { init } from '../init';
import '../modules';

const FRAME = 1 / 60;

/** The whole game without a screen, on a clock that runs as fast as the machine. */
export async function startHeadless(): Promise<TestHost> {
  const host = new TestHost();
  setHost(host);
  app.reset();
  init();
  mgrDirector.refreshSceneSize();
  await new Promise<void>((resolve) => loadGame(resolve));
  physics.enabled = true;
  return host;
}

export const frameOf = (host: TestHost) => async (): Promise<void> => {
  host.clock.advance(FRAME);
  app.tick(FRAME);
  await assets.whenIdle();
};

import {
  app,
  assets,
  input,
  instantiate,
  type Node,
  type PrefabElement,
  physics,
  setHost,
  TestHost,
  type Vec2,
} from '@/engine';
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

/** Puts things into the emptied scene, and lets them come to rest. */
export async function layOut(host: TestHost, ...things: PrefabElement[]): Promise<Node> {
  const root = mgrDirector.getSceneRoot();
  root.destroyAllChildren();
  const level = root.addChild(instantiate(<node name="level">{things}</node>));
  await play(host, 0.3);
  return level;
}

/** One finger from place to place, a frame for each, then up. */
export async function swipe(host: TestHost, start: Vec2, ...way: Vec2[]): Promise<void> {
  input.touchBegan(1, start.x, start.y);
  await play(host, 1 / 60);
  for (const { x, y } of way) {
    input.touchMoved(1, x, y);
    await play(host, 1 / 60);
  }
  const { x, y } = way.at(-1) ?? start;
  input.touchEnded(1, x, y);
  await play(host, 1 / 60);
}

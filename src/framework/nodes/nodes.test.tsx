/*
 * Tests figures, animated nodes, sparks and the node that chooses among them, with resources
 * registered in memory. Loading ends at `assets.whenIdle()`, and animations move on when `run`
 * ticks the app. Many tests therefore ask for something first, await the loading, and then check
 * that the request was kept.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import {
  Animation,
  AnimationClip,
  app,
  assets,
  getHost,
  registerFiles,
  setHost,
  TestHost,
} from '@/engine';
import {
  AnimNode,
  Const,
  Particle,
  provideServices,
  ResNode,
  ResourceType,
  Spine,
  Tools,
} from '..';

const clip = new AnimationClip('pop', {
  tracks: {
    '': {
      scale: [
        [0, 0],
        [0.2, 1],
      ],
    },
  },
});
const prefab = (
  <node name="pop">
    <Animation defaultClip={clip} />
  </node>
);
assets.register('prefab', (path) => (path === 'fx/pop' ? async () => prefab : null));

/**
 * The short lengths count below: "hop" and "land" together end after 0.3 seconds, well within
 * `run(1)`.
 */
const figure = {
  bones: [{ name: 'root' }],
  slots: [{ name: 'root' }],
  animations: {
    idle: { duration: 1 },
    hop: { duration: 0.2 },
    land: { duration: 0.1 },
  },
};
registerFiles({
  '/resources/skeleton/egg.json': async () => figure,
  '/resources/particle/star.json': async () => ({
    picture: 'x',
    burst: 3,
    duration: 0.1,
    life: 0.2,
    size: 9,
  }),
});

/**
 * These rows are returned for any id of their table. The rows of `spine_db` are built from the id
 * instead, so "nowhere" has a row but no registered file.
 */
const ROWS: Record<string, object> = {
  anim_node_db: { prefabFileName: 'fx/pop', scaleX: 2, scaleY: 0.5 },
  particle_db: { filename: 'particle/star', positionType: '1', bPlayOnce: false },
};

const run = (seconds: number) => {
  for (let t = 0; t < seconds; t += 1 / 60) app.tick(1 / 60);
};

beforeEach(() => {
  setHost(new TestHost());
  app.reset();
  provideServices({
    getTableRow: (table, id) =>
      table === 'spine_db' ? { id, jsonFileName: `skeleton/${id}` } : ROWS[table],
  });
  // Lets go of the figure an earlier test has loaded, as several tests act before it arrives.
  assets.release('skeleton/egg', 'skeleton');
});

test('a build with packed figures unpacks them', async () => {
  const pack = (section: object) => Tools.compress(JSON.stringify(section));
  const packed = { ...figure, slots: pack(figure.slots), animations: pack(figure.animations) };
  registerFiles({ '/resources/skeleton/packed.json': async () => packed });
  provideServices({});
  // Shared by the tests and needed until loading has ended, so it is set back after the wait and
  // before the expectation, which could throw.
  Const.isCompressedSpineJson = true;
  const egg = app.scene.addChild(new Spine('packed'));
  egg.play('hop');
  await assets.whenIdle();
  Const.isCompressedSpineJson = false;
  expect(egg.getCurAnimation()).toBe('hop');
});

test('a figure does on arrival what was asked last, and reports each end', async () => {
  const loaded = vi.fn();
  const ended: string[] = [];
  const egg = app.scene.addChild(new Spine('egg', loaded));
  egg.play('idle');
  // Replaces "idle", because the first name is set and not queued; "land" is queued behind "hop".
  egg.play(['hop', 'land'], false);
  egg.registerEventCallback(({ name }) => ended.push(`${egg.getCurAnimation()} ${name}`));
  expect(egg.getCurAnimation()).toBe('');
  await assets.whenIdle();
  expect(loaded).toHaveBeenCalledExactlyOnceWith('egg', egg);
  expect(egg.getCurAnimation()).toBe('hop');
  run(1);
  expect(ended).toEqual(['hop cpmplete', 'land cpmplete']);
});

test('whoever waits for a figure hears of every end of loading', async () => {
  const waits: Record<string, () => void> = { gone: vi.fn(), missing: vi.fn(), late: vi.fn() };
  const gone = new Spine('egg');
  const missing = new Spine('nowhere');
  gone.waitLoadingFinished(waits.gone!);
  missing.waitLoadingFinished(waits.missing!);
  // Destroyed while loading, yet its waiter must still be called.
  gone.destroy();
  await assets.whenIdle();
  // Loading has already failed here, so the callback runs at once.
  missing.waitLoadingFinished(waits.late!);
  for (const wait of Object.values(waits)) expect(wait).toHaveBeenCalledOnce();
  expect(missing.isLoaded()).toBe(false);
});

test('a used figure comes back as good as new', async () => {
  const egg = app.scene.addChild(new Spine('egg'));
  await assets.whenIdle();
  const heard = vi.fn();
  // From here to the opacity, each step leaves a trace that `reset` must remove.
  egg.registerEventCallback(heard);
  egg.on('touch-start', heard);
  egg.skeleton.getAttachedNode('root');
  egg.setTimeScale(0);
  egg.play('idle');
  egg.opacity = 9;
  egg.reset();
  expect(egg).toMatchObject({ opacity: 255, children: [] });
  expect(egg.getCurAnimation()).toBe('');
  egg.emit('touch-start');
  egg.play('hop', false);
  run(0.5);
  expect(heard).not.toHaveBeenCalled();
  // "hop" has run its full 0.2 seconds, so the time scale of 0 is gone too; otherwise the time
  // would have stood still.
  expect(egg.skeleton.getTime()).toBeCloseTo(0.2);
});

test('an animated node tells its end, also when it was played and heard before it arrived', async () => {
  const events: string[] = [];
  const pop = app.scene.addChild(new AnimNode('pop'));
  // Works before the prefab is there and takes the scale from the row. It also clears the
  // callback, so it has to come before the registration.
  pop.reset();
  pop.registerEventCallback(({ name }) => events.push(name));
  pop.play();
  await assets.whenIdle();
  run(0.5);
  expect(events).toEqual(['finished']);
  expect([pop.scaleX, pop.scaleY]).toEqual([2, 0.5]);
});

test('sparks that shall go with their last one do so, though it was said before they were there', async () => {
  const star = app.scene.addChild(new Particle('star'));
  // The row says `bPlayOnce: false`, so without this call the node would stay.
  star.setAutoRemoveOnFinish(true);
  await assets.whenIdle();
  expect(star.system.positionType).toBe(1);
  run(1);
  expect(star.isValid).toBe(false);
  expect((getHost() as TestHost).complaints).toEqual([]);
});

test('of several choices only the last is shown, and one that can not be had keeps nobody waiting', async () => {
  const taken: Spine[] = [];
  // Like a pool, it takes the node from its parent without destroying it, so the figures can still
  // be checked afterwards.
  const put = vi.fn((node: Spine) => node.removeFromParent());
  const get = (_: string, id: string) => {
    taken.push(new Spine(id));
    return taken.at(-1)!;
  };
  provideServices({ nodePool: { get, put: (node) => put(node as Spine) } });
  const node = new ResNode({ resType: ResourceType.spine, resId1: 'egg', resId2: 'idle' });
  const early = vi.fn();
  node.waitResourceLoaded(early);
  app.scene.addChild(node);
  // Chosen while the first "egg" is loading: `taken[0]` goes back to the pool unseen, and
  // `taken[1]` is shown.
  node.setRes(ResourceType.spine, 'egg', 'hop');
  expect(node.isResourceLoaded()).toBe(false);
  // Kept until the figure is shown, then played after the "hop" of the choice, so "land" wins.
  node.tryPlaySpineMov('land');
  const done = vi.fn();
  node.waitLoadingFinished(done);
  await assets.whenIdle();
  expect(done).toHaveBeenCalledOnce();
  expect(early).toHaveBeenCalledOnce();
  expect(node.children).toEqual([taken[1]]);
  expect(taken[1]!.getCurAnimation()).toBe('land');
  expect(put).toHaveBeenCalledExactlyOnceWith(taken[0]);

  // The failed choice ends the waiting as well, and the figure shown before stays in place.
  node.setRes(ResourceType.spine, 'nowhere');
  node.waitLoadingFinished(done);
  await assets.whenIdle();
  expect(done).toHaveBeenCalledTimes(2);
  expect(node.bLoadFaild).toBe(true);
  node.destroy();
  // The shown figure was handed back to the pool and not destroyed along with the node.
  expect(taken[1]!.isValid).toBe(true);
});

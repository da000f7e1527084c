/*
 * Plays small prefabs headless and checks where things end up after a given time. Each test starts
 * its own host, hangs a level or a bare node under the director's scene root, and lets frames run
 * before it looks. Together they cover walking and falling, sinking into the sea, and the flight
 * of an item out of a block.
 */
import { expect, test } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { instantiate, type Node } from '@/engine';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { GameHero } from '../hero/GameHero';
import { ExitDoor, GROUND_Y, Ground, Hero, Level, popOutTo, Sea } from '.';

/**
 * Offsets from the ground line: up 80 over 160 pixels, level for 100, and down 80 over another
 * 160.
 */
const HILL = [
  [-100, 0],
  [60, 80],
  [160, 80],
  [320, 0],
] as const;

test('the hero walks over a hill without leaving the ground, stops at the edge of the screen, and falls into a gap', async () => {
  const host = await startHeadless();
  const enter = async (...ground: ReturnType<typeof Ground>[]) => {
    const prefab = (
      <Level name="level">
        {ground}
        <Hero x={-250} />
      </Level>
    );
    const level = mgrDirector.getSceneRoot().addChild(instantiate(prefab));
    await play(host, 0.2);
    const hero = level.getComponentInChildren(GameHero)!;
    // The key is never let go, so he keeps walking right for the rest of the run.
    hero.rightBegin();
    return hero;
  };
  const climber = await enter(<Ground bends={HILL} />);
  let [highest, jolt, last] = [GROUND_Y, 0, GROUND_Y];
  // Stepping one frame at a time catches a hop or drop that a single long run would hide: `jolt`
  // keeps the largest change of height between two frames.
  for (let i = 0; i < 260; i++) {
    await play(host, 1 / 60);
    highest = Math.max(highest, climber.node.y);
    jolt = Math.max(jolt, Math.abs(climber.node.y - last));
    last = climber.node.y;
  }
  // A precision of -1 allows a difference of just under 5 pixels; the 0 used below for the end
  // height allows half a pixel.
  expect(highest).toBeCloseTo(GROUND_Y + 80, -1);
  expect(jolt).toBeLessThan(4);
  expect(climber.node.y).toBeCloseTo(GROUND_Y, 0);
  // With his elbow in the picture, and no farther in than that.
  expect(climber.node.x).toBeGreaterThan(mgrDirector.width / 2 - 60);
  expect(climber.node.x).toBeLessThan(mgrDirector.width / 2 - 40);

  // The first level has to go, as the second is hung under the same root.
  mgrDirector.getSceneRoot().destroyAllChildren();
  const faller = await enter(<Ground to={-60} />, <Ground from={60} />);
  await play(host, 2.5);
  expect(faller._bDead).toBe(true);
});

// In the first case the hero starts lower than the exit, in the second the exit lies 260 below
// him.
test.each([
  { hero: -110, exit: 0 },
  { hero: 100, exit: -160 },
])(
  'hero and exit both go under behind the waves, whoever falls in first ($hero, $exit)',
  async ({ hero, exit }) => {
    const host = await startHeadless();
    const prefab = (
      <Level name="level">
        <Sea />
        <ExitDoor x={150} y={exit} loose />
        <Hero x={-150} y={hero} />
      </Level>
    );
    const level = mgrDirector.getSceneRoot().addChild(instantiate(prefab));
    await play(host, 2);
    const fallen = ['CC_nodeRole', 'CC_nodeDoorEnd'].map((name) => level.find(name)!);
    expect(fallen.map(({ zIndex }) => zIndex)).toEqual([-1, -1]);
  },
);

test('what a block gives flies to its target, also when that lies to the left, and is gone there', async () => {
  const host = await startHeadless();
  const prefab = (
    <node>
      <node name="block" x={200} width={64} height={64} />
      <node name="item" active={false} />
      <node name="target" x={-200} y={-100} />
    </node>
  );
  const level = mgrDirector.getSceneRoot().addChild(instantiate(prefab));
  // Taken by position, so the order of the nodes in the prefab matters.
  const [block, item, target] = level.children as Node[];
  let arrived = false;
  popOutTo(block, item, target, {
    done: () => {
      arrived = true;
    },
  });
  await play(host, 0.3);
  // Full size by now, but still straight above the block: the way to the target has not begun.
  expect([item.x, Math.round(item.y), item.scale]).toEqual([200, 92, 1]);
  await play(host, 1.4);
  expect(arrived).toBe(true);
  // The flight ends 60 above the target's own y of -100.
  expect([item.x, Math.round(item.y)]).toEqual([-200, -40]);
  expect(item.scale).toBeCloseTo(0);
});

import { beforeEach, expect, test } from 'vitest';
import { play as pass, startHeadless } from '@/app/headless';
import { instantiate, type Node, type PrefabElement } from '@/engine';
import { GROUND_Y } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { addStream, launch, Marcher, PullDoor, Pulled } from '.';

let host: Awaited<ReturnType<typeof startHeadless>>;
let level: Node;

beforeEach(async () => {
  host = await startHeadless();
});

function enter(...things: PrefabElement[]): void {
  level = mgrDirector.getSceneRoot().addChild(instantiate(<node>{things}</node>));
}

const fire = () =>
  launch(level, level.convertToWorldSpaceAR({ x: -300, y: GROUND_Y + 46 }), {
    speed: 600,
    reach: 900,
  });
const count = (name: string) => level.children.filter((child) => child.name === name).length;

test('a shot is spent on one monster, a big one takes two, and a miss is cleared away', async () => {
  enter(<Marcher x={-100} />, <Marcher x={-100} />, <Marcher x={100} big />);
  for (const left of [2, 1, 1, 0, 0]) {
    fire();
    await pass(host, 1.6);
    expect([count('marcher'), count('shot')]).toEqual([left, 0]);
  }
});

test('two shots at once pull a door off once, towards the shooter', async () => {
  enter(<PullDoor x={0} />);
  let opened = 0;
  level.getComponentInChildren(Pulled)!.onOpened = () => opened++;
  fire();
  fire();
  await pass(host, 2);
  expect(opened).toBe(1);
  expect(level.find('CC_nodeMen')!.x).toBeCloseTo(-200);
});

test('a stream runs once however often it is opened, and a pause is not made up for', async () => {
  enter();
  let sent = 0;
  const stream = addStream(level, { spawn: () => sent++, gap: () => 1 });
  stream.open();
  await pass(host, 0.5);
  stream.open();
  stream.enabled = false;
  await pass(host, 5);
  stream.enabled = true;
  await pass(host, 1);
  expect(sent).toBe(2);
});

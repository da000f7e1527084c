/*
 * Plays small levels in a headless host and checks what their components do together: the messages
 * they send, where bodies come to rest, which nodes show. A test lays out its things with `enter`,
 * moves the finger or the hero, lets time pass with `wait`, then reads `heard` or the scene.
 * `host` and `heard` are new for each test, but `level` exists only after `enter`, so the lookups
 * have to come later. A second `enter` swaps the level and leaves `heard` as it was.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { layOut, play, startHeadless, swipe } from '@/app/headless';
import {
  app,
  BoxCollider,
  CircleCollider,
  Joint,
  type Node,
  type PrefabElement,
  RigidBody,
  RopeJoint,
  ref,
  type Vec2,
} from '@/engine';
import { GameMsgIds } from '../GameMsgIds';
import { GameHero } from '../hero/GameHero';
import { BumpBlock, CodeBlock, Crate, Ground, Hero, Key, LockedExit, Platform } from '../kit';
import { GROUND_Y } from '../measures';
import { GameBodyMsg2 } from './GameBodyMsg2';
import { GameBodyMsg3 } from './GameBodyMsg3';
import { GameClickBalloon1 } from './GameClickBalloon1';
import { GameClickTimeCount } from './GameClickTimeCount';
import { GameDoorEnd } from './GameDoorEnd';
import { GameDragBody } from './GameDragBody';
import { GamePassword1 } from './GamePassword1';
import { GamePasswordGroup } from './GamePasswordGroup';
import { GameRope1 } from './GameRope1';
import { SlipsUnderfoot } from './SlipsUnderfoot';

let host: Awaited<ReturnType<typeof startHeadless>>;
let level: Node;
let heard: string[];

beforeEach(async () => {
  host = await startHeadless();
  heard = [];
  // Only these messages leave a trace, without their prefix. An empty `heard` says nothing about
  // others.
  for (const name of ['MAP1', 'MAP2', 'KEY_TAKED', 'KEY_OPEN_DOOR', 'BOX_FALL', 'END']) {
    app.events.on(`GAME_${name}`, () => heard.push(name));
  }
});

const wait = (seconds: number) => play(host, seconds);
const find = (name: string) => level.find(name)!;
/**
 * Looked up at each call, so after a second `enter` it is the hero of the new level.
 */
const hero = () => level.getComponentInChildren(GameHero)!;
const bodyOf = (node: Node) => node.getComponent(RigidBody)!;

async function enter(...things: PrefabElement[]): Promise<void> {
  level = await layOut(host, <Ground />, ...things);
}

const touch = (from: Vec2, ...way: Vec2[]) => swipe(host, from, ...way);
const middleOf = (node: Node) => node.getOwnBoxToWorld().center;

/**
 * The wait spans flight and landing, so that jumps in a loop each start from firm ground.
 */
async function jump(): Promise<void> {
  hero().jump();
  await wait(1.4);
}

test('a block counts bumps from below and no landings, up to its number', async () => {
  await enter(<BumpBlock x={0} count={2} />, <Hero x={0} />);
  // One jump more than the block counts: the third bump has to stay silent.
  for (let i = 0; i < 3; i++) await jump();
  expect(heard).toEqual(['MAP1', 'MAP1']);

  await enter(<BumpBlock x={0} count={2} />, <Hero x={0} y={90} />);
  // He has to be on top of the block, or the silence after his jump would prove nothing about
  // landings.
  expect(hero().node.y).toBeGreaterThan(60);
  await jump();
  expect(heard).toHaveLength(2);
});

test('an area tells when the hero comes and goes; a body that minds everything also minds the ground', async () => {
  await enter(
    <node x={0} y={-80} width={60} height={60}>
      <RigidBody type="static" />
      <BoxCollider sensor />
      <GameBodyMsg2 msgIdIn={GameMsgIds.map1} msgIdOut={GameMsgIds.map2} />
    </node>,
    <Hero x={-120} />,
  );
  // He is never told to stop. At some 200 px/s, 1.2 s take him from -120 to about 120, in on one
  // side of the area and out on the other.
  hero().rightBegin();
  await wait(1.2);
  expect(heard).toEqual(['MAP1', 'MAP2']);

  // The first half has left MAP2 in the list, which would pass for the message expected below.
  heard = [];
  await enter(
    <node x={300} y={0} width={40} height={40}>
      <BoxCollider />
      <GameBodyMsg3 msgId={GameMsgIds.map2} count={1} />
    </node>,
  );
  await wait(1.5);
  expect(heard).toEqual(['MAP2']);
});

test('a crate breaks when it was let go high enough, and only then', async () => {
  // `breaksFrom` is a height in the level, not the way lifted: a lift of 150 px is more than 60
  // and still breaks nothing.
  await enter(<Crate x={0} drag breaksFrom={60} />);
  const crate = find('box');
  const lift = async (height: number) => {
    const from = middleOf(crate);
    await touch(from, { x: from.x, y: from.y + height });
    await wait(1.5);
  };
  // The low lift has to come first, as a broken crate is inactive and can't be lifted again.
  await lift(150);
  expect(crate.active).toBe(true);
  await lift(200);
  expect(crate.active).toBe(false);
  expect(heard).toEqual(['BOX_FALL']);
});

test('ground holds back what the finger carries: it slides along and never ends up inside', async () => {
  await enter(<Crate x={0} drag />);
  const crate = find('box');
  const from = middleOf(crate);
  // The finger ends 100 px below the crate's middle, inside the ground. The crate has to follow it
  // sideways all the same.
  await touch(from, { x: from.x + 120, y: from.y - 100 });
  await wait(0.5);
  // A precision of -1 allows 5 px either way, one of 0 only half a pixel.
  expect(crate.x).toBeCloseTo(120, -1);
  expect(crate.y).toBeCloseTo(GROUND_Y, -1);
});

test('what has been switched off stays where it is, whoever drags it', async () => {
  await enter(<Crate x={0} drag />);
  const crate = find('box');
  crate.getComponent(GameDragBody)!.enabled = false;
  const from = middleOf(crate);
  await touch(from, { x: from.x + 120, y: from.y });
  expect(crate.x).toBeCloseTo(0, 0);
});

test('what the finger presses or throws against something gives way, and flies nowhere', async () => {
  const pile = [0, 1, 2, 3].map((i) => <Crate name={`box${i}`} x={0} y={GROUND_Y + 72 * i} drag />);
  await enter(...pile, <Crate name="far" x={-200} drag />, <Hero x={-260} />);
  const things = ['box0', 'box1', 'box2', 'far', 'CC_nodeRole'].map(find);
  const top = middleOf(find('box3'));
  const low = middleOf(find('box0'));
  // Down through the pile in steps of 34 px, 170 in all, which is more than two crates of 72. Each
  // point comes twice, so the finger lingers there.
  const pressed = [1, 2, 3, 4, 5].flatMap((i) => {
    const at = { x: top.x - 8 * i, y: top.y - 34 * i };
    return [at, at];
  });
  // 45 px a step takes the lowest crate 225 px to the left, into the one at -200 with the hero
  // close behind it.
  const thrown = [1, 2, 3, 4, 5].map((i) => ({ x: low.x - 45 * i, y: low.y }));
  for (const [from, way] of [
    [top, pressed],
    [low, thrown],
  ] as const) {
    await touch(from, ...way);
    for (let frame = 0; frame < 40; frame++) {
      const speeds = things.map((thing) => bodyOf(thing).linearVelocity);
      // Sideways speed counts both ways, but vertical speed only upwards: a thing that merely
      // falls may be fast.
      expect(Math.max(...speeds.map(({ x, y }) => Math.max(Math.abs(x), y)))).toBeLessThan(100);
      await wait(1 / 60);
    }
  }
});

test('what is dropped on the hero, or pulled into him, ends under his feet and spoils no jump', async () => {
  for (const { x, height, push } of [
    { x: 0, height: 260, push: false },
    { x: 0, height: 40, push: false },
    { x: 25, height: 40, push: true },
  ]) {
    const crate = (
      <Crate x={-200} drag push={push}>
        <SlipsUnderfoot />
      </Crate>
    );
    await enter(crate, <Hero x={0} />);
    const from = middleOf(find('box'));
    const to = hero().node.convertToWorldSpaceAR({ x, y: height });
    // First straight up, then across at that height, so the crate reaches him from the side and
    // not along the ground.
    await touch(from, { x: from.x, y: to.y }, to);
    // Leaves time for the hop as well as the fall. With the crate at his feet, `_takeUp` aims 72 +
    // 16 = 88 px up: at weight 1 that is about 237 px/s, and 1.06 s until he lands.
    await wait(2);
    expect(hero().node.y).toBeCloseTo(GROUND_Y + 72, -1);
    hero().jump();
    // Measured in mid-flight, since after landing a spoiled jump would look like a good one.
    await wait(0.55);
    expect(hero().node.y).toBeGreaterThan(GROUND_Y + 72 + 140);
  }
});

test('where there is no room above what was pulled into him, he hops once and can walk out', async () => {
  const crate = (
    <Crate x={-200} drag>
      <SlipsUnderfoot />
    </Crate>
  );
  await enter(crate, <Platform x={0} y={GROUND_Y + 130} width={200} />, <Hero x={0} />);
  // The spy still calls the real method, so he does hop. It has to be in place before the crate
  // reaches him.
  const takeOff = vi.spyOn(hero(), 'takeOff');
  await touch(middleOf(find('box')), hero().node.convertToWorldSpaceAR({ x: 0, y: 40 }));
  await wait(3);
  expect(takeOff).toHaveBeenCalledTimes(1);
  hero().rightBegin();
  await wait(1);
  expect(hero().node.x).toBeGreaterThan(150);
});

test('the hero pushes a crate as fast as he walks, and it stops with him', async () => {
  await enter(<Crate x={0} push />, <Hero x={-100} />);
  hero().rightBegin();
  // Time to reach the crate. Measured from the start, the way would include the gap between them.
  await wait(0.5);
  const from = find('box').x;
  await wait(0.5);
  expect(find('box').x - from).toBeCloseTo(100, -1);
  hero().rightEnd();
  await wait(0.3);
  const end = find('box').x;
  await wait(0.5);
  expect(find('box').x).toBeCloseTo(end, 0);
});

test('a key flies to its lock and opens the exit behind the false door', async () => {
  await enter(<LockedExit x={250} />, <Key x={-100} />, <Hero x={-200} />);
  expect([find('CC_nodeDoorEnd').active, find('nodeDoorFalse').active]).toEqual([false, true]);
  hero().rightBegin();
  // 0.6 s bring him past the key, to about -80. The exit at 250 is still far off, so it is the key
  // that opens it.
  await wait(0.6);
  hero().rightEnd();
  await wait(1.5);
  expect(heard).toEqual(['KEY_TAKED', 'KEY_OPEN_DOOR']);
  expect([find('CC_nodeDoorEnd').active, find('nodeDoorFalse').active]).toEqual([true, false]);
  expect(find('CC_nodeDoorEnd').getComponent(GameDoorEnd)!._bOpened).toBe(true);
});

test('a locked door shakes at a hero who wants to go in, and lets him pass', async () => {
  await enter(<LockedExit x={0} />, <Hero x={-200} />);
  // Holds whether the door was seen upright and whether it was seen leaning. Both together mean
  // that it shook, and neither stood still nor stayed tilted.
  const leans = new Set<boolean>();
  hero().rightBegin();
  for (let i = 0; i < 40; i++) {
    await wait(0.05);
    leans.add(find('nodeDoorFalse').lean === 0);
  }
  expect(leans.size).toBe(2);
  expect(hero().node.x).toBeGreaterThan(100);
  expect(heard).toEqual([]);
});

test.each([
  ['three quick knocks', 0.4, ['MAP1']],
  ['three slow ones', 0.9, []],
])('%s at a door', async (_what, pause, told) => {
  await enter(
    <node name="knocker" width={60} height={60}>
      <GameClickTimeCount />
    </node>,
  );
  for (let i = 0; i < 3; i++) {
    await touch(middleOf(find('knocker')));
    // The pause follows the last knock too, which gives a message time to arrive.
    await wait(pause);
  }
  expect(heard).toEqual(told);
});

test('a balloon is torn off its cargo, and ties itself to the next thing that its rope touches', async () => {
  const Cargo = ({ name, x }: { name: string; x: number }) => (
    <node name={name} x={x} y={-100} width={40} height={40}>
      <RigidBody type="static" />
      <BoxCollider />
    </node>
  );
  await enter(
    <Cargo name="key" x={-200} />,
    <Cargo name="monster" x={200} />,
    <node name="balloon" x={-200} y={60} width={50} height={70}>
      <RigidBody gravityScale={-1} fixedRotation />
      <CircleCollider radius={25} />
      <RopeJoint connectedBody={ref('key', RigidBody)} maxLength={160} />
      <node name="hook" y={-80} width={10} height={90}>
        <RigidBody type="static" />
        <BoxCollider sensor />
        <GameRope1 targetNames={['key', 'monster']} balloonNode={ref('balloon')} />
      </node>
      <GameClickBalloon1 jointRef={ref('balloon', RopeJoint)} ropeRef={ref('hook', GameRope1)} />
    </node>,
  );
  const balloon = find('balloon');
  const joint = balloon.components.find((each) => each instanceof Joint) as Joint;
  const from = middleOf(balloon);
  const far = { x: from.x + 200, y: from.y };
  // 200 px aside with 160 px of height between them make about 256 px, well over the rope's 160.
  // At x = 0 there is no other cargo to tie to.
  await touch(from, { x: from.x + 12, y: from.y }, far);
  expect(joint.enabled).toBe(false);
  const now = middleOf(balloon);
  const above = middleOf(find('monster'));
  // The hook hangs 80 px below the balloon, so 110 px above the monster it touches it.
  await touch(now, { x: now.x + 20, y: now.y }, { x: above.x, y: above.y + 110 });
  await wait(0.1);
  expect(joint.enabled).toBe(true);
  // The same joint is used again: tearing switches it off, tying gives it another body and
  // switches it on.
  expect(joint.connectedBody).toBe(bodyOf(find('monster')));
});

test('blocks tell a code by their coins, and the lock knows it', async () => {
  await enter(
    <CodeBlock name="first" digit={2} x={0} />,
    <CodeBlock name="second" digit={0} x={200} />,
    <node name="lock">
      <GamePasswordGroup passwords={[ref('first', GamePassword1), ref('second', GamePassword1)]} />
    </node>,
    <Hero x={0} />,
  );
  // The hero stands under the first block only; the second is never bumped.
  for (let i = 0; i < 3; i++) await jump();
  const first = find('first');
  expect(first.getComponent(GamePassword1)!.num).toBe(2);
  expect(first.getChildByName('spr2')!.active).toBe(true);

  const lock = find('lock').getComponent(GamePasswordGroup)!;
  // Right in its first word and wrong in its second, so a lock that looked at the first alone
  // would open here.
  lock.sendMsg('GAME_PASSWORD_BACK', { words: [2, 1] });
  expect(heard).toEqual([]);
  lock.sendMsg('GAME_PASSWORD_BACK', { words: [2, 0] });
  expect(heard).toEqual(['END']);
});

import { beforeEach, expect, test } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import {
  app,
  BoxCollider,
  CircleCollider,
  Graphics,
  input,
  instantiate,
  Joint,
  Mask,
  type Node,
  type PrefabElement,
  RigidBody,
  RopeJoint,
  ref,
  type Vec2,
} from '@/engine';
import { DialogBase, StageType } from '@/framework';
import { stages } from '@/player/progress/stages';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { GameMsgIds } from '../GameMsgIds';
import { GameHero } from '../hero/GameHero';
import { BumpBlock, CodeBlock, Crate, Ground, Hero, Key, LockedExit } from '../kit';
import { GROUND_Y } from '../measures';
import { GameBee } from './GameBee';
import { GameBeeMaker } from './GameBeeMaker';
import { GameBodyMsg2 } from './GameBodyMsg2';
import { GameBodyMsg3 } from './GameBodyMsg3';
import { GameBodyTriggerFire } from './GameBodyTriggerFire';
import { GameClickBalloon1 } from './GameClickBalloon1';
import { GameClickTimeCount } from './GameClickTimeCount';
import { GameDoorEnd } from './GameDoorEnd';
import { GamePassword1 } from './GamePassword1';
import { GamePasswordGroup } from './GamePasswordGroup';
import { GameRope1 } from './GameRope1';
import { GameTransfer } from './GameTransfer';
import { MyPhysicsCollider } from './MyPhysicsCollider';
import { PhysicLine } from './PhysicLine';

let host: Awaited<ReturnType<typeof startHeadless>>;
let level: Node;
let heard: string[];

beforeEach(async () => {
  host = await startHeadless();
  heard = [];
  for (const name of ['MAP1', 'MAP2', 'KEY_TAKED', 'KEY_OPEN_DOOR', 'BOX_FALL', 'END']) {
    app.events.on(`GAME_${name}`, () => heard.push(name));
  }
});

const wait = (seconds: number) => play(host, seconds);
const find = (name: string) => level.find(name)!;
const hero = () => level.getComponentInChildren(GameHero)!;
const bodyOf = (node: Node) => node.getComponent(RigidBody)!;

async function enter(...things: PrefabElement[]): Promise<void> {
  const prefab = (
    <node name="level">
      <Ground />
      {things}
    </node>
  );
  mgrDirector.getSceneRoot().destroyAllChildren();
  level = mgrDirector.getSceneRoot().addChild(instantiate(prefab));
  await wait(0.3);
}

/** One finger from place to place, then up. */
async function touch(start: Vec2, ...ways: Vec2[]): Promise<void> {
  let at = start;
  input.touchBegan(1, at.x, at.y);
  await wait(1 / 60);
  for (const way of ways) {
    at = way;
    input.touchMoved(1, at.x, at.y);
    await wait(1 / 60);
  }
  input.touchEnded(1, at.x, at.y);
  await wait(1 / 60);
}

const middleOf = (node: Node) => node.getOwnBoxToWorld().center;

async function jump(): Promise<void> {
  hero().jump();
  await wait(1.4);
}

test('a block counts bumps from below and no landings, up to its number', async () => {
  await enter(<BumpBlock x={0} count={2} />, <Hero x={0} />);
  for (let i = 0; i < 3; i++) await jump();
  expect(heard).toEqual(['MAP1', 'MAP1']);

  await enter(<BumpBlock x={0} count={2} />, <Hero x={0} y={90} />);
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
  hero().rightBegin();
  await wait(1.2);
  expect(heard).toEqual(['MAP1', 'MAP2']);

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
  await enter(<Crate x={0} drag breaksFrom={60} />);
  const crate = find('box');
  const lift = async (height: number) => {
    const from = middleOf(crate);
    await touch(from, { x: from.x, y: from.y + height });
    await wait(1.5);
  };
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
  await touch(from, { x: from.x + 120, y: from.y - 100 });
  await wait(0.5);
  expect(crate.x).toBeCloseTo(120, -1);
  expect(crate.y).toBeCloseTo(GROUND_Y, -1);
});

test('the hero pushes a crate as fast as he walks, and it stops with him', async () => {
  await enter(<Crate x={0} push />, <Hero x={-100} />);
  hero().rightBegin();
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
  await wait(0.6);
  hero().rightEnd();
  await wait(1.5);
  expect(heard).toEqual(['KEY_TAKED', 'KEY_OPEN_DOOR']);
  expect([find('CC_nodeDoorEnd').active, find('nodeDoorFalse').active]).toEqual([true, false]);
  expect(find('CC_nodeDoorEnd').getComponent(GameDoorEnd)!._bOpened).toBe(true);
});

test('a locked door shakes at a hero who wants to go in, and lets him pass', async () => {
  await enter(<LockedExit x={0} />, <Hero x={-200} />);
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
  await touch(from, { x: from.x + 12, y: from.y }, far);
  expect(joint.enabled).toBe(false);
  const now = middleOf(balloon);
  const above = middleOf(find('monster'));
  await touch(now, { x: now.x + 20, y: now.y }, { x: above.x, y: above.y + 110 });
  await wait(0.1);
  expect(joint.enabled).toBe(true);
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
  for (let i = 0; i < 3; i++) await jump();
  const first = find('first');
  expect(first.getComponent(GamePassword1)!.num).toBe(2);
  expect(first.getChildByName('spr2')!.active).toBe(true);

  const lock = find('lock').getComponent(GamePasswordGroup)!;
  lock.sendMsg('GAME_PASSWORD_BACK', { words: [2, 1] });
  expect(heard).toEqual([]);
  lock.sendMsg('GAME_PASSWORD_BACK', { words: [2, 0] });
  expect(heard).toEqual(['END']);
});

test('a launcher shoots its number of copies, upwards from the muzzle, and clears them away', async () => {
  await enter(
    <node name="shot" x={300} width={10} height={10} active={false}>
      <RigidBody gravityScale={0} />
      <BoxCollider sensor />
    </node>,
    <node name="muzzle" y={-50} angle={90}>
      <GameBodyTriggerFire
        fireNode={ref('muzzle')}
        targetNode={ref('shot')}
        speed={100}
        fireCount={3}
        fireInterval={0.5}
        destroyDelayTime={2}
        bStartOnLoad
      />
    </node>,
  );
  const launcher = find('muzzle').getComponent(GameBodyTriggerFire)!;
  await wait(0.5);
  expect(launcher.allGenNodes).toHaveLength(2);
  expect(bodyOf(launcher.allGenNodes[0]).linearVelocity.x).toBeCloseTo(-100);
  await wait(1);
  expect(launcher.allGenNodes).toHaveLength(3);
  await wait(2);
  expect(launcher.allGenNodes).toHaveLength(0);
});

test('bees leave the hive one by one, and hunt the hero down', async () => {
  await enter(
    <node name="bee" x={-300} y={100} width={30} height={24} group="actor">
      <RigidBody gravityScale={0} bullet />
      <BoxCollider />
      <GameBee followTarget={ref('CC_nodeRole')} />
    </node>,
    <node name="hive">
      <GameBeeMaker prefabRef={ref('bee')} genCount={3} genGap={0.5} speed={300} />
    </node>,
    <Hero x={200} />,
  );
  const hive = find('hive').getComponent(GameBeeMaker)!;
  const bees = () => level.children.filter(({ name, active }) => name === 'bee' && active);
  hive.tryStartMaker();
  hive.tryStartMaker();
  expect(bees()).toHaveLength(1);
  await wait(1.2);
  expect(bees()).toHaveLength(3);
  let nearest = 999;
  for (let i = 0; i < 150; i++) {
    await wait(1 / 60);
    const to = middleOf(hero().node);
    for (const bee of bees()) {
      const { x, y } = bee.worldPosition;
      nearest = Math.min(nearest, Math.hypot(x - to.x, y - to.y));
    }
  }
  expect(nearest).toBeLessThan(60);
});

test('a stroke stops at a wall, falls when the finger lifts, and its surface draws no second one', async () => {
  await enter(
    <node x={100} width={20} height={400}>
      <RigidBody type="static" />
      <BoxCollider />
    </node>,
    <node name="surface" width={1000} height={500}>
      <node name="ink">
        <Graphics />
        <Mask type="graphics" />
      </node>
      <PhysicLine mask={ref('ink', Mask)} />
    </node>,
  );
  const surface = find('surface');
  const { x, y } = middleOf(surface);
  const places = [-100, -95, -50, 0, 50, 150, 200].map((dx) => ({ x: x + dx, y: y + 100 }));
  await touch(places[0], ...places.slice(1));
  const line = surface.getComponent(PhysicLine)!;
  expect(line.points.map((point) => Math.round(point.x))).toEqual([-100, -50, 0, 50]);
  const from = surface.y;
  await wait(0.5);
  expect(surface.y).toBeLessThan(from - 20);
  await touch(places[0], places[3]);
  expect(surface.getComponents(MyPhysicsCollider)).toHaveLength(1);
});

test('a climber comes back to his mark, twice in a run', async () => {
  const run = stages[StageType.iwanner].resetTempStageInfo();
  const Portal = ({ name }: { name: string }) => (
    <node name={name}>
      <node name="sprite1" />
      <node name="sprite2" />
      <node name="nodeMask">
        <node name="roleParent" />
      </node>
    </node>
  );
  await enter(
    <Portal name="enter" />,
    <Portal name="come" />,
    <node name="mark" />,
    <node name="trap" x={250} y={GROUND_Y - 90} width={80} height={40}>
      <RigidBody type="static" />
      <BoxCollider sensor />
      <GameBodyMsg2 msgIdIn={GameMsgIds.map1} msgIdOut={GameMsgIds.map2} />
    </node>,
    <node name="transfer">
      <GameTransfer
        nodeRole={ref('CC_nodeRole')}
        nodeTeleporter={ref('mark')}
        nodeEnter={ref('enter')}
        nodeCome={ref('come')}
      />
    </node>,
    <Hero x={-300} />,
  );
  const transfer = find('transfer').getComponent(GameTransfer)!;
  const role = hero().node;
  transfer.transferToTeleporter();
  expect(run.transferCount).toBe(2);
  transfer.setTeleporter(role.worldPosition);
  for (const left of [1, 0]) {
    role.x = 250;
    await wait(0.1);
    transfer.transferToTeleporter();
    transfer.transferToTeleporter();
    expect(run.transferCount).toBe(left);
    await wait(2.5);
    expect([Math.round(role.x), Math.round(role.y)]).toEqual([-300, GROUND_Y]);
    expect([role.parent, transfer.bLockRole]).toEqual([level, false]);
    expect(heard).toEqual([]);
  }
  role.x = 250;
  transfer.transferToTeleporter();
  await wait(1);
  expect(role.x).toBeCloseTo(250, 0);
  expect(DialogBase.hasDialogExists()).toBe(false);
});

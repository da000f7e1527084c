import { beforeEach, expect, test } from 'vitest';
import { layOut, play, startHeadless } from '@/app/headless';
import { app, BoxCollider, type Node, type PrefabElement, RigidBody, ref } from '@/engine';
import { DialogBase, type EventTouchEx, StageType } from '@/framework';
import { GameBodyMsg2 } from '@/level/components/GameBodyMsg2';
import { GameMsgIds } from '@/level/GameMsgIds';
import { GameHero } from '@/level/hero/GameHero';
import { GROUND_Y, Ground, Hero, StageClock } from '@/level/kit';
import { stages } from '@/player/progress/stages';
import { Ledge } from '../footing/Ledge';
import { GameBodyTriggerFire } from './GameBodyTriggerFire';
import { GameHero1 } from './GameHero1';
import { GameTransfer } from './GameTransfer';

/** High above the way. */
const LEDGE_Y = GROUND_Y + 400;

let host: Awaited<ReturnType<typeof startHeadless>>;
let level: Node;

beforeEach(async () => {
  host = await startHeadless();
});

const wait = (seconds: number) => play(host, seconds);
const find = (name: string) => level.find(name)!;

async function enter(...things: PrefabElement[]): Promise<void> {
  level = await layOut(host, <Ground />, ...things);
}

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
  expect(launcher.allGenNodes[0].getComponent(RigidBody)!.linearVelocity.x).toBeCloseTo(-100);
  await wait(1);
  expect(launcher.allGenNodes).toHaveLength(3);
  await wait(2);
  expect(launcher.allGenNodes).toHaveLength(0);
});

test('a climber comes back to his mark, twice in a run', async () => {
  const heard: unknown[] = [];
  for (const name of ['GAME_MAP1', 'GAME_MAP2']) app.events.on(name, () => heard.push(name));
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
    <node name="set" />,
    <node name="trap" x={250} y={GROUND_Y - 90} width={80} height={40}>
      <RigidBody type="static" />
      <BoxCollider sensor />
      <GameBodyMsg2 msgIdIn={GameMsgIds.map1} msgIdOut={GameMsgIds.map2} />
    </node>,
    <Ledge from={-60} to={60} y={LEDGE_Y} />,
    <node name="transfer">
      <GameTransfer
        nodeRole={ref('CC_nodeRole')}
        nodeTeleporter={ref('mark')}
        nodeBtnSet={ref('set')}
        nodeEnter={ref('enter')}
        nodeCome={ref('come')}
      />
    </node>,
    <Hero x={-300} />,
  );
  const transfer = find('transfer').getComponent(GameTransfer)!;
  const role = find('CC_nodeRole');
  transfer.transferToTeleporter();
  expect(run.transferCount).toBe(2);
  // Marked in the middle of a jump, it is where he jumped off.
  await wait(0.1);
  role.getComponent(GameHero)!.jump();
  await wait(0.5);
  expect(role.y).toBeGreaterThan(GROUND_Y + 50);
  const mark = () => transfer.onTouchBtnSet({ name: 'ended', isClick: () => true } as EventTouchEx);
  mark();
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

  // Who falls off a ledge can't mark it any more.
  role.setPosition(0, LEDGE_Y);
  await wait(0.2);
  role.x = 200;
  await wait(0.5);
  mark();
  expect(find('mark').y).toBeLessThan(LEDGE_Y - 60);
});

test('the longer he gathers strength, the higher he jumps, and to the side he was told', async () => {
  const prefab = <Hero x={0} />;
  const withCharge = (element: PrefabElement): PrefabElement => {
    if (element.kind !== 'node') return element;
    const children = element.children.map((child) =>
      child.kind === 'component' && child.type === GameHero ? { ...child, type: GameHero1 } : child,
    );
    return { ...element, children };
  };
  await enter(withCharge(prefab));
  level.addComponent(StageClock);
  const hero = level.getComponentInChildren(GameHero1)!;
  const speedAfter = async (seconds: number) => {
    hero.jumpBegin();
    await play(host, seconds);
    hero.jumpEnd();
    const speed = hero.velocity;
    await play(host, 2);
    return speed;
  };
  expect((await speedAfter(0.5)).y).toBeCloseTo(440, 0);
  hero.rightBegin();
  const full = await speedAfter(1.5);
  expect(full.x).toBeCloseTo(250, 0);
  expect(full.y).toBeCloseTo(660, 0);
  expect(hero.velocity.x).toBe(0);
  hero.rightEnd();
  await play(host, 0.2);
  expect((await speedAfter(0)).x).toBe(0);

  // A minute behind a dialog gives no strength, and a key that is let go there is no jump.
  const away = async () => {
    hero.jumpBegin();
    await play(host, 0.25);
    const wake = level.rest();
    await play(host, 60);
    return wake;
  };
  (await away())();
  await play(host, 0.25);
  hero.jumpEnd();
  expect(hero.velocity.y).toBeCloseTo(440, 0);
  await play(host, 2);
  const wake = await away();
  hero.jumpEnd();
  wake();
  await play(host, 0.1);
  expect([hero.velocity.y, hero._bTouchJump]).toEqual([0, false]);
});

import { beforeEach, expect, test } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { app, BoxCollider, Component, instantiate, type PrefabElement, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { Hero } from '../kit/actors/Hero';
import { GROUND_Y } from '../measures';
import { GameHero } from './GameHero';

let host: Awaited<ReturnType<typeof startHeadless>>;

beforeEach(async () => {
  host = await startHeadless();
});

interface BlockProps {
  name?: string;
  x: number;
  y: number;
  width: number;
  height: number;
}

const Block = ({ name = 'block', ...box }: BlockProps) => (
  <node name={name} {...box} anchorY={1} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider />
  </node>
);

/** Paving of single stones: their seams must not be felt. */
const paving = Array.from({ length: 24 }, (_, i) => (
  <Block x={-480 + i * 64} y={GROUND_Y} width={64} height={64} />
));

async function enter(...things: PrefabElement[]): Promise<GameHero> {
  const level = mgrDirector.getSceneRoot().addChild(instantiate(<node>{things}</node>));
  await play(host, 0.3);
  return level.getComponentInChildren(GameHero)!;
}

/** The highest he comes above where he stands now. */
async function heightOf(move: () => void, hero: GameHero, seconds = 1.5): Promise<number> {
  const from = hero.node.y;
  let highest = from;
  move();
  for (let i = 0; i < seconds * 60; i++) {
    await play(host, 1 / 60);
    highest = Math.max(highest, hero.node.y);
  }
  return highest - from;
}

test('he jumps 157 px high, once until he lands, and lands where he stood', async () => {
  const hero = await enter(...paving, <Hero x={0} />);
  expect(hero.node.y).toBeCloseTo(GROUND_Y, 1);
  const height = await heightOf(() => {
    hero.jump();
    hero.jump();
  }, hero);
  expect(height).toBeGreaterThan(155);
  expect(height).toBeLessThan(159);
  expect(hero.node.y).toBeCloseTo(GROUND_Y, 1);

  hero.jump();
  await play(host, 0.3);
  expect(await heightOf(() => hero.jump(), hero)).toBeLessThan(60);
});

test('he gives in when he lands, and soon stands as tall as before', async () => {
  const hero = await enter(...paving, <Hero x={0} />);
  const heights: number[] = [];
  hero.jump();
  for (let i = 0; i < 120; i++) {
    await play(host, 1 / 60);
    heights.push(hero.spineRef.skeleton.stretch);
  }
  expect(Math.min(...heights)).toBeLessThan(0.9);
  expect(heights.at(-1)).toBe(1);
});

test('taking off over a seam while walking gives no second jump', async () => {
  const hero = await enter(...paving, <Hero x={-400} />);
  hero.rightBegin();
  for (let i = 0; i < 12; i++) {
    await play(host, i / 60);
    hero.jump();
    expect(hero.jumpCount).toBe(1);
    await play(host, 3 / 60);
    expect(hero.jumpCount).toBe(1);
    await play(host, 1.2);
    expect(hero.jumpCount).toBe(0);
    hero.node.x = -400;
    await play(host, 2 / 60);
  }
});

test('a level may allow more jumps, so many and so far apart', async () => {
  const hero = await enter(...paving, <Hero x={0} bJumpOne={false} jumpMaxCount={2} />);
  const jumps = async (count: number) => {
    for (let i = 0; i < count; i++) {
      hero.jump();
      await play(host, 0.2);
    }
    return hero.jumpCount;
  };
  expect(await jumps(3)).toBe(2);
  await play(host, 2);
  expect(hero.jumpCount).toBe(0);
  hero.jumpSpacing = 0.3;
  expect(await jumps(2)).toBe(1);
});

test('he can jump again after a ceiling has ended the jump at once', async () => {
  const ceiling = <Block x={0} y={GROUND_Y + 134} width={200} height={49} />;
  const hero = await enter(...paving, ceiling, <Hero x={0} />);
  hero.jump();
  await play(host, 0.5);
  expect(hero.jumpCount).toBe(0);
});

test('a level can forbid the next jump until he has landed anew', async () => {
  const hero = await enter(...paving, <Hero x={0} />);
  hero.jumpCount = 1;
  await play(host, 0.2);
  expect(await heightOf(() => hero.jump(), hero, 0.3)).toBeLessThan(1);
  hero.node.y += 50;
  await play(host, 1);
  expect(await heightOf(() => hero.jump(), hero)).toBeGreaterThan(155);
});

test('he walks 200 px/s without a hitch, whichever pad was pressed last', async () => {
  const hero = await enter(...paving, <Hero x={-300} />);
  hero.leftBegin();
  hero.rightBegin();
  hero.leftEnd();
  const steps: number[] = [];
  for (let x = hero.node.x, i = 0; i < 120; i++) {
    await play(host, 1 / 60);
    steps.push(hero.node.x - x);
    expect(hero.node.y).toBeCloseTo(GROUND_Y, 0);
    x = hero.node.x;
  }
  expect(Math.min(...steps)).toBeCloseTo(200 / 60, 1);
  expect(Math.max(...steps)).toBeCloseTo(200 / 60, 1);
  hero.rightEnd();
  const { x } = hero.node;
  await play(host, 0.2);
  expect(hero.node.x).toBeCloseTo(x, 1);
});

/** Moves its node as a level's script would. */
class Shuttle extends Component {
  speedX = 0;
  speedY = 0;
  override update(dt: number): void {
    this.node.setPosition(this.node.x + this.speedX * dt, this.node.y + this.speedY * dt);
  }
}

test('platforms take him along, and he walks and jumps on them as on the ground', async () => {
  const hero = await enter(
    <Block name="boat" x={0} y={GROUND_Y} width={300} height={30} />,
    <Hero x={0} />,
  );
  const boat = hero.node.parent!.getChildByName('boat')!;
  const shuttle = boat.addComponent(Shuttle, { speedX: 90, speedY: 60 });
  await play(host, 1);
  expect(hero.node.x - boat.x).toBeCloseTo(0, 0);
  expect(Math.abs(hero.node.y - boat.y)).toBeLessThan(1.5);
  expect(hero.jumpCount).toBe(0);

  shuttle.speedY = -60;
  await play(host, 1);
  expect(Math.abs(hero.node.y - boat.y)).toBeLessThan(1.5);
  hero.jump();
  expect(hero.jumpCount).toBe(1);
  await play(host, 2);
  expect(hero.jumpCount).toBe(0);
});

test('he slides down a wall that he walks against', async () => {
  const hero = await enter(
    ...paving,
    <Block x={100} y={GROUND_Y + 400} width={60} height={400} />,
    <Hero x={40} />,
  );
  hero.rightBegin();
  await play(host, 0.1);
  hero.jump();
  await play(host, 1.3);
  expect(hero.node.y).toBeCloseTo(GROUND_Y, 0);
  expect(hero.jumpCount).toBe(0);
});

test('he dies once, below the screen', async () => {
  const deaths: unknown[] = [];
  app.events.on('GAME_DEAD', () => deaths.push(1));
  const hero = await enter(<Hero x={0} y={-300} />);
  await play(host, 1);
  expect(hero.node.worldPosition.y).toBeLessThan(-60);
  expect(deaths).toHaveLength(1);
});

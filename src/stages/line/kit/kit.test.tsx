import { beforeEach, expect, test } from 'vitest';
import { layOut, play, startHeadless, swipe } from '@/app/headless';
import {
  BoxCollider,
  Graphics,
  Mask,
  type Node,
  type PrefabElement,
  RigidBody,
  ref,
} from '@/engine';
import { Ground, Hero } from '@/level/kit';
import { GameBee } from './GameBee';
import { GameBeeMaker } from './GameBeeMaker';
import { MyPhysicsCollider } from './MyPhysicsCollider';
import { PhysicLine } from './PhysicLine';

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

const middleOf = (node: Node) => node.getOwnBoxToWorld().center;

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
    const to = middleOf(find('CC_nodeRole'));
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
  const places = [-100, -95, -50, 0, 50, 120, 125].map((dx) => ({ x: x + dx, y: y + 100 }));
  await swipe(host, places[0], ...places.slice(1));
  const line = surface.getComponent(PhysicLine)!;
  const drawn = line.points.map((point) => Math.round(point.x));
  expect(drawn).toEqual([-100, -50, 0, 50]);
  const from = surface.y;
  await wait(0.5);
  expect(surface.y).toBeLessThan(from - 20);
  await swipe(host, places[0], places[3]);
  expect(surface.getComponents(MyPhysicsCollider)).toHaveLength(1);
});

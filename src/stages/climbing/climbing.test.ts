import { expect, test } from 'vitest';
import { BoxCollider, type Node, type Vec2 } from '@/engine';
import { isSpeaking } from '@/level/kit';
import type { vGameScene } from '@/level/scene/vGameScene';
import { findStage } from '@/play/findStage';
import { Hands } from '@/play/Hands';
import type { LevelPlayer } from '@/play/LevelPlayer';
import { newGame } from '@/play/newGame';
import { currentScene, isOpen, openDialogs, openStage } from '@/play/openStage';
import { mgrStageIWanner } from '@/player/progress/mgrStageIWanner';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { Patrol } from './kit';
import { Lookout } from './play/Lookout';

async function enter(name: string, context = {}) {
  const game = await newGame();
  const stage = findStage(name);
  const hands = new Hands(game.nextFrame, currentScene);
  openStage(stage, context);
  await hands.until(() => isOpen(stage));
  await hands.wait(1.2);
  for (const dialog of openDialogs()) dialog.closeDialog(true);
  await hands.wait(0.5);
  const scene = () => currentScene() as unknown as vGameScene;
  const hero = () => scene()._map.nodeRole;
  const putHero = (place: Vec2, seconds = 0.3) => {
    hero().position = place;
    return hands.wait(seconds);
  };
  return { ...hands, scene, hero, putHero };
}

const rounded = ({ x, y }: Vec2) => [Math.round(x), Math.round(y)];
const run = () => mgrStageIWanner.tempStageInfo;

test('the hub leads to the first course', async () => {
  const game = await newGame();
  const { tap, wait, until, findAll } = new Hands(game.nextFrame, currentScene);
  mgrDirector.enterScene('vHubScene');
  await wait(3);
  await tap('CC_buttonStageIWanner');
  await wait(1.5);
  await tap(findAll('CC_buttonItem')[0]);
  await until(() => isOpen(findStage('map1001')));
});

test('a death costs a life, and the run goes on at the nearest save point that was reached', async () => {
  const { find, until, wait, scene, hero, putHero } = await enter('map1001');
  const dieAt = async (x: number) => {
    const before = scene();
    await putHero({ x, y: -400 });
    await until(() => scene() !== before && isOpen(findStage('map1001')));
    await wait(1);
  };
  const start = rounded(hero());
  await dieAt(430);
  expect([rounded(hero()), scene().nodeCamera.x, run().energy]).toEqual([start, 0, 4]);

  const [first, second] = [1, 2].map((id) => find(`restartPoint${id}`).position);
  await putHero(first);
  await putHero(second);
  await dieAt(3900);
  expect([rounded(hero()), scene().labelEnergy.text]).toEqual([rounded(second), 'x3']);
  expect(scene().nodeCamera.x).toBeCloseTo(second.x, 0);
  await dieAt(1020);
  expect(rounded(hero())).toEqual(rounded(first));
});

test('in the desert he jumps twice, and no more', async () => {
  const { press, release, wait, hero } = await enter('map1003');
  const floor = hero().y;
  let height = 0;
  for (let jumps = 0; jumps < 3; jumps++) {
    press('up');
    await wait(0.55);
    release('up');
    height = hero().y - floor;
  }
  expect(height).toBeGreaterThan(100);
  expect(height).toBeLessThan(250);
});

test.each(['map1002', 'map1004'])(
  '%s: a fall costs no life, and a teleport undoes it whatever the player presses',
  async (name) => {
    const { find, tap, press, release, wait, scene, hero, putHero } = await enter(name);
    const camp = { x: -440, y: find('camp3').y };
    await putHero(camp, 1.5);
    await tap('CC_nodeBtnSet');
    await putHero({ x: -400, y: 300 }, 2);
    expect([scene()._bEnd, Math.round(hero().y)]).toEqual([false, -120]);

    press('up');
    await wait(0.3);
    await tap('CC_nodeBtnTransfer');
    await wait(0.2);
    release('up');
    press('right');
    await wait(0.2);
    await tap('CC_nodeBtnSet');
    await wait(2);
    expect([rounded(hero()), run().transferCount]).toEqual([rounded(camp), 1]);
    expect(rounded(find('teleportMark'))).toEqual(rounded(camp));
    expect(scene().nodeCamera.y).toBeCloseTo(camp.y + 120, -1);
    expect(find('teleportMask').active).toBe(false);
  },
);

test('after a video for more teleports he stands where he stood', async () => {
  const lastRolePos = { x: -440, y: 1305 };
  const { scene, hero } = await enter('map1002', { lastRolePos });
  expect(rounded(hero())).toEqual(rounded(lastRolePos));
  expect(scene().nodeCamera.y).toBeCloseTo(lastRolePos.y + 120, -1);
});

test('a guide keeps his advice until the hero has landed beside him', async () => {
  const { find, findAll, until, wait, scene, hero, putHero } = await enter('map1004');
  const camp = find('camp3');
  const guide = findAll('local').find(({ y }) => Math.abs(y - camp.y) < 20)!;
  await putHero({ x: guide.x + 150, y: camp.y - 30 }, 0);
  scene()._map._role.setSpeed({ x: 0, y: 600 });
  await until(() => hero().y > camp.y + 100);
  expect(isSpeaking(guide)).toBe(false);
  hero().x = guide.x;
  await wait(1.2);
  expect(isSpeaking(guide)).toBe(true);
});

test('a guide has no word for who hops about on the lava below him', async () => {
  const { find, findAll, wait, putHero } = await enter('map1004');
  const nook = find('nook1');
  const guide = findAll('local').find(({ y }) => Math.abs(y - nook.y) < 20)!;
  await putHero({ x: guide.x - 110, y: nook.y - 120 });
  for (let i = 0; i < 10; i++) {
    await wait(0.3);
    expect(isSpeaking(guide)).toBe(false);
  }
});

test('what falls from above is announced where it is going to come into view', async () => {
  const { find, findAll, until, wait, scene, putHero } = await enter('map1002');
  await putHero(find('chute1').position, 1.5);
  await until(() => findAll('notice').length > 0);
  const { x } = findAll('notice')[0];
  const snowball = findAll('hazard').find((hazard) => hazard.x === x)!;
  await wait(1);
  const height = snowball.y - scene().nodeCamera.y;
  expect([height > 100, height < 288]).toEqual([true, true]);
  expect(findAll('notice').some((notice) => notice.x === x)).toBe(false);
});

test("whom a vent throws up can be steered, and doesn't walk or stand in the air", async () => {
  const { find, press, release, until, wait, scene, hero, putHero } = await enter('map1004');
  const vent = find('vent1');
  await putHero({ x: vent.x, y: vent.y + 40 });
  const { spineRef, _body } = scene()._map._role;
  await until(() => _body.linearVelocity.y > 500, 'he is thrown up', 8);
  await wait(0.1);
  const x = hero().x;
  press('right');
  await wait(0.2);
  expect(spineRef.getCurAnimation()).toBe('jump02');
  expect(hero().x).toBeGreaterThan(x + 20);
  release('right');
  await wait(0.1);
  expect(spineRef.getCurAnimation()).toBe('jump02');
  await until(() => spineRef.getCurAnimation() === 'idle', 'he stands again', 6);
});

test('who falls into the lava can be steered out of it', async () => {
  const { find, press, release, until, wait, hero, putHero } = await enter('map1004');
  const stone = find('stone1');
  await putHero({ x: stone.x + 95, y: stone.y + 60 }, 2);
  press('left');
  await until(() => hero().x < stone.x + 20, 'he is above the stone', 3);
  release('left');
  await wait(1);
  expect(hero().y).toBeCloseTo(stone.y, -1);
});

test.each(['map1002', 'map1004', 'map1005'])(
  '%s has room for a portal above each ledge',
  async (name) => {
    const { scene } = await enter(name);
    const level = scene()._map;
    const eyes = new Lookout({ level } as LevelPlayer);
    const isFirm = (node: Node) => !!node.getChildByName('look') && !node.getComponent(Patrol);
    const ledges = level
      .getComponentsInChildren(BoxCollider)
      .filter(({ sensor, node }) => !sensor && isFirm(node))
      .map(({ node }) => ({ name: node.name, ...eyes.boxOf(node) }));
    // Nobody stands in the lava.
    const crowded = ledges
      .filter(({ name }) => name !== 'trough')
      .flatMap((low) =>
        ledges
          .filter(({ left, right }) => left < low.right && right > low.left)
          .filter(({ top, bottom }) => top > low.top + 1 && bottom < low.top + 239.5)
          .map((high) => `${high.name} over ${low.name}`),
      );
    expect(ledges.length).toBeGreaterThan(20);
    expect(crowded).toEqual([]);
  },
);

import { expect, test, vi } from 'vitest';
import { tryOut } from '@/dev/workshop/kit/tryOut';
import { input } from '@/engine';
import { Pad } from '../kit/pads';

test('a lock stops the player at once, but not the script, and he has to press again after it', async () => {
  const { level, hero, wait, holdKey } = await tryOut();
  const goes = async () => {
    const { x } = hero;
    await wait(0.2);
    return hero.x > x + 10;
  };
  input.keyDown('right');
  expect(await goes()).toBe(true);
  level.disableRoleMove();
  expect(await goes()).toBe(false);
  level.rightBegin();
  input.keyUp('right');
  expect(await goes()).toBe(true);
  level.rightEnd();
  input.keyDown('right');
  await wait(0.1);
  level.enableRoleMove();
  expect(await goes()).toBe(false);
  input.keyUp('right');

  level.controls.lock('right');
  expect([await holdKey('right'), await holdKey('left')]).toEqual([0, -10]);
  level.controls.unlock();

  input.keyDown('right');
  await wait(0.1);
  level.controls.refuse();
  expect(await goes()).toBe(true);
  input.keyUp('right');
  expect(await goes()).toBe(false);
});

test('the first press that is taken starts the level, once', async () => {
  const { level, holdKey } = await tryOut();
  const start = vi.fn();
  let bCarries = true;
  level.controls.onFirstMove(start, { onlyStarts: ['left'] });
  level.controls.refuseWhile(() => bCarries, 'jump');
  await holdKey('up', 0.1);
  expect([start.mock.calls.length, level._role.jumpCount]).toEqual([0, 0]);
  expect([await holdKey('left'), await holdKey('left')]).toEqual([0, -10]);
  bCarries = false;
  await holdKey('up', 0.1);
  expect([start.mock.calls.length, level._role.jumpCount]).toEqual([1, 1]);
});

test("keys do what the level's own pads do: they swim, and go dead with a hidden pad or with all control", async () => {
  const { scene, level, hero, find, tap, holdKey } = await tryOut(<Pad move="right" />);
  const pad = find('CC_nodeTouchRight');
  expect(pad.worldPosition).toEqual(scene.nodeTouchRight.worldPosition);
  const swims = vi.spyOn(level, 'rightWatorBegin');
  level.controls.steer(level.controls.swimming);
  expect(await holdKey('right')).toBe(10);
  await tap(pad);
  expect(swims).toHaveBeenCalledTimes(2);

  pad.active = false;
  scene.nodeTouchLeft.active = false;
  expect([await holdKey('right'), await holdKey('left')]).toEqual([0, 0]);
  pad.active = true;
  level.cancelUserControl();
  const { x } = hero;
  await tap(pad, 0.3);
  expect(hero.x).toBeCloseTo(x, 1);
});

test('the pads pale while he is held, but give no single lock away', async () => {
  const { scene, level, wait } = await tryOut();
  const paleAfter = async (change: () => void) => {
    change();
    await wait(0.5);
    return (['left', 'right', 'jump'] as const).filter((key) => scene.pads.of(key).opacity < 255);
  };
  expect(await paleAfter(() => level.controls.lock('right'))).toEqual([]);
  expect(await paleAfter(() => level.controls.lock('left'))).toEqual(['left', 'right']);
  expect(await paleAfter(() => level.disableRoleMove())).toHaveLength(3);
  expect(await paleAfter(() => level.enableRoleMove())).toEqual([]);
});

/*
 * Drives a played level through simulated keys, pads and script calls, and checks who gets to move
 * the hero. Each test opens its own level with `tryOut`, changes what `controls` allows, lets game
 * time pass and compares the hero's place, his jumps or the look of the pads. The waits matter: a
 * held press is looked at again only as frames go by, so a state has to last a moment before it
 * can spoil that press.
 */
import { expect, test, vi } from 'vitest';
import { tryOut } from '@/dev/workshop/kit/tryOut';
import { input } from '@/engine';
import { Pad } from '../kit/pads';

test('a lock stops the player at once, but not the script, and after it he has to press anew', async () => {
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
  // The script calls the level's hook directly, past `controls`. The lock has already ended the
  // player's own press, so letting go of the key below has nothing left to end and the script's
  // walk goes on.
  level.rightBegin();
  input.keyUp('right');
  expect(await goes()).toBe(true);
  level.rightEnd();
  // Pressed during the lock, this key begins nothing, and `enableRoleMove` only lifts the lock: it
  // doesn't begin presses that are still held.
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
  // Unlike `lock`, `refuse` doesn't end what is running, so the walk lasts until the key comes up.
  level.controls.refuse();
  expect(await goes()).toBe(true);
  input.keyUp('right');
  expect(await goes()).toBe(false);
});

test('an arrow held through a ride, a fall or a scene has to be pressed anew, as a jump has', async () => {
  const { level, hero, wait } = await tryOut();
  const { _role: role, controls } = level;
  // Each entry takes the hero from the player and returns what gives him back.
  const ends: Record<string, () => () => void> = {
    ride: () => {
      let bRides = true;
      // A condition is never taken off the list again, so it has to turn false by itself when the
      // ride is over.
      controls.refuseWhile(() => bRides);
      role.slide();
      return () => {
        bRides = false;
        role.stand();
      };
    },
    fall: () => {
      role.bHelpless = true;
      return () => void (role.bHelpless = false);
    },
    scene: () => controls.hold(),
  };
  input.keyDown('right');
  input.keyDown('up');
  await wait(1.5);
  for (const [name, begin] of Object.entries(ends)) {
    const end = begin();
    await wait(1);
    end();
    // Set only after the end, so that a walk which resumed by itself would show as a shift from
    // exactly -300. The up key stays down through all three rounds, and `jumpCount` must still be
    // 0.
    hero.x = -300;
    await wait(0.2);
    expect([name, hero.x, role.jumpCount]).toEqual([name, -300, 0]);
    input.keyUp('right');
    input.keyDown('right');
    await wait(0.2);
    expect([name, hero.x > -290]).toEqual([name, true]);
  }
});

test('who holds both arrows goes where he pressed last, and back when he lets go of that', async () => {
  const { level, hero, wait } = await tryOut();
  const way = async () => {
    const { x } = hero;
    await wait(0.2);
    return Math.sign(Math.round(hero.x - x));
  };
  input.keyDown('right');
  const ways = [await way()];
  input.keyDown('left');
  ways.push(await way());
  // Ending the left walk stops the hero, and `release` then begins the right one again, because
  // that press is still running.
  input.keyUp('left');
  ways.push(await way());
  // Nothing is locked here, yet the right press loses its walk. The next frame finds it held with
  // nothing running and marks it spent.
  level.controls.releaseAll();
  ways.push(await way());
  expect(level.controls.isSpent('right')).toBe(true);
  input.keyUp('right');
  input.keyDown('right');
  ways.push(await way());
  expect(ways).toEqual([1, -1, 1, 0, 1]);
});

test('the pad of an arrow that was held through a scene comes up, and stays so until a new press', async () => {
  const { scene, level, hero, wait, frame, holdKey } = await tryOut();
  const pad = scene.nodeTouchRight;
  const sizes = async () => {
    const seen: number[] = [];
    for (let i = 0; i < 40; i++) {
      await frame();
      seen.push(pad.scale);
    }
    return { least: Math.min(...seen), most: Math.max(...seen), last: pad.scale };
  };
  input.keyDown('right');
  await wait(0.2);
  const free = level.controls.hold();
  const up = await sizes();
  // The pad starts below 0.95, as it was pressed, and settles at 1 without swelling to 1.1 on the
  // way.
  expect([up.least < 0.95, up.most < 1.1, up.last]).toEqual([true, true, 1]);
  free();
  const { x } = hero;
  expect(await sizes()).toEqual({ least: 1, most: 1, last: 1 });
  expect(hero.x).toBe(x);
  input.keyUp('right');
  expect((await sizes()).last).toBe(1);
  expect(await holdKey('right')).toBe(10);
});

test('the first press that is taken starts the level, once', async () => {
  const { level, holdKey, wait } = await tryOut();
  const start = vi.fn();
  let bCarries = true;
  level.controls.onFirstMove(start, { onlyStarts: ['left'] });
  level.controls.refuseWhile(() => bCarries, 'jump');
  // A refused press never gets as far as the first move, so `start` still waits for the next one.
  await holdKey('up', 0.1);
  expect([start.mock.calls.length, level._role.jumpCount]).toEqual([0, 0]);
  // The first left press is used up by `start` and moves nobody; the second walks as usual.
  expect([await holdKey('left'), await holdKey('left')]).toEqual([0, -10]);
  bCarries = false;
  await holdKey('up', 0.1);
  expect([start.mock.calls.length, level._role.jumpCount]).toEqual([1, 1]);

  const again = vi.fn();
  const free = level.controls.hold();
  level.controls.onFirstMove(again);
  // Neither this press during the hold nor the end of the hold counts as a first move; only the
  // new press further down does.
  input.keyDown('right');
  await wait(0.1);
  free();
  await wait(0.1);
  expect(again).not.toHaveBeenCalled();
  input.keyUp('right');
  await holdKey('right', 0.1);
  expect(again).toHaveBeenCalledOnce();
});

test("keys do what the level's own pads do: they swim, and go dead with a hidden pad or with all control", async () => {
  const { scene, level, hero, find, tap, holdKey } = await tryOut(<Pad move="right" />);
  const pad = find('CC_nodeTouchRight');
  expect(pad.worldPosition).toEqual(scene.nodeTouchRight.worldPosition);
  // The steering looks the method up on the level at each press, so the spy also sees calls from
  // hooks made before it. One call comes from the key, one from the tap.
  const swims = vi.spyOn(level, 'rightWatorBegin');
  level.controls.steer(level.controls.swimming);
  expect(await holdKey('right')).toBe(10);
  await tap(pad);
  expect(swims).toHaveBeenCalledTimes(2);

  pad.active = false;
  // The level brings a pad of its own only for the right, so the left key goes dead with the
  // scene's pad.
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
  // Locks add up over these steps. Right alone leaves `isHeld` false; with left added both arrows
  // pale, but not the jump; `disableRoleMove` then locks the jump too.
  expect(await paleAfter(() => level.controls.lock('right'))).toEqual([]);
  expect(await paleAfter(() => level.controls.lock('left'))).toEqual(['left', 'right']);
  expect(await paleAfter(() => level.disableRoleMove())).toHaveLength(3);
  expect(await paleAfter(() => level.enableRoleMove())).toEqual([]);
});

/*
 * Plays the level's controls as a player would: each test builds a small level, then taps, holds
 * keys or moves the hero, and looks at what came of it. The waits are part of the checks, since
 * pads, rows and buttons take time to move and refuse input meanwhile. Changing a slide or pop
 * time in the controls can therefore call for other waits here.
 */
import { expect, test, vi } from 'vitest';
import { tryOut } from '@/dev/workshop/kit/tryOut';
import { delay } from '@/engine';
import { slidePads } from '@/level/scene/slidePads';
import { Choice, ChoiceRow, Choices } from '../choices';
import { cutScene } from '../cutscene';
import { Pad } from '../pads';
import { Timing, TimingBar } from '../timing';
import { ActionButton, ActionPad, Area, act, watchAreas } from '.';

test("buttons in the jump pad's place take it and its key over, until the last of them has gone", async () => {
  const { scene, level, holdKey, wait, tap } = await tryOut(
    <ActionButton name="one" replacesJump hidesOnTap />,
    <ActionButton name="two" replacesJump />,
  );
  const [one, two] = level.getComponentsInChildren(ActionPad);
  const tapped = vi.fn();
  one.registerOnTouchCallback(tapped);
  // With the camera away from 0, a button placed in level instead of world coordinates would miss
  // the pad.
  scene.nodeCamera.x = 300;
  let bWanted = true;
  two.showWhile(() => bWanted);
  await wait(0.1);
  one.show();
  // The second button goes while the first still stands there. That must not give the jump pad
  // back: the key has to reach the first one below.
  bWanted = false;
  await wait(0.1);
  expect([two.shown, tapped.mock.calls.length]).toEqual([false, 0]);
  expect(one.node.worldPosition).toEqual(scene.nodeTouchJump.worldPosition);
  await tap(one.node);
  expect([tapped.mock.calls.length, one.shown]).toEqual([1, false]);
  one.show();
  // Lets the face finish popping up, which takes 0.2 s.
  await wait(0.3);
  await holdKey('up', 0.3);
  // The second call came from the key. The press that worked the button must not also make him
  // jump, though the button hid itself.
  expect([tapped.mock.calls.length, one.shown, level._role.jumpCount]).toEqual([2, false, 0]);
  await holdKey('up', 0.1);
  expect(level._role.jumpCount).toBe(1);
});

test('scenes that overlap hold him until the last is over, and one that is stopped lets go', async () => {
  const { level, holdKey, wait } = await tryOut();
  // Looks at the flag and at what the key really does, as either could be wrong alone.
  const isHeld = async () => [level.controls.isHeld, await holdKey('right', 0.1)];
  cutScene(level, act(delay(1)));
  // This one lasts 9.5 s and the first 1 s, so at the second look, after 1.6 s, only this one
  // still holds him.
  const long = cutScene(level, delay(0.5), act(delay(9)));
  expect(await isHeld()).toEqual([true, 0]);
  await wait(1.5);
  expect(await isHeld()).toEqual([true, 0]);
  long.stop();
  expect(await isHeld()).toEqual([false, 2]);
});

test('an area offers what fits the state, once for each visit', async () => {
  const { level, hero, find, wait, tap } = await tryOut(
    <Area name="shelf" x={0} />,
    <ActionButton />,
  );
  const button = level.getComponentInChildren(ActionPad)!;
  const log: string[] = [];
  const areas = watchAreas(level, button, [
    { at: find('shelf'), when: () => !log.includes('take'), act: () => log.push('take') },
    { at: find('shelf'), enter: () => log.push('empty'), leave: () => log.push('gone') },
  ]);
  const visit = async (x: number) => {
    hero.x = x;
    await wait(0.3);
    return [areas.current?.name, button.shown];
  };
  expect(await visit(0)).toEqual(['shelf', true]);
  // He hasn't moved, so a bare message must not take the button away.
  level.sendMsg('GAME_MAP2');
  expect(button.shown).toBe(true);
  await tap(button.node);
  expect(await visit(10)).toEqual(['shelf', false]);
  expect(await visit(200)).toEqual([undefined, false]);
  expect(await visit(0)).toEqual(['shelf', false]);
  await visit(200);
  // The tap uses up the first visit, so the second rule has its turn only when he comes again. Had
  // it stepped in right after the tap, "empty" and "gone" would each stand here twice.
  expect(log).toEqual(['take', 'empty', 'gone']);
});

test('who walks past him leaves him the button of the place where he stands', async () => {
  const { level, hero, find, wait } = await tryOut(
    <Area name="shelf" x={0} />,
    <Area name="dog" x={300} />,
    <ActionButton />,
  );
  const button = level.getComponentInChildren(ActionPad)!;
  const rules = ['shelf', 'dog'].map((name) => ({ at: find(name), act: () => {} }));
  const areas = watchAreas(level, button, rules);
  areas.overlapping = true;
  hero.x = 0;
  const offered = [];
  for (const x of [300, 0, -300]) {
    // The dog moves and the hero stays: it comes onto his place, where the newcomer wins, then
    // goes on and leaves him the shelf.
    find('dog').x = x;
    await wait(0.3);
    offered.push(button.shown && areas.current?.name);
  }
  expect(offered).toEqual(['shelf', 'dog', 'shelf']);
});

test('choices count only while their row rests, and the pads come back to their height however it is hurried', async () => {
  const { scene, level, wait, tap, holdKey } = await tryOut(
    <ChoiceRow>
      <Choice name="a" x={-80} text="甲" />
      <Choice name="b" x={80} text="乙" />
    </ChoiceRow>,
    <Pad move="jump" />,
  );
  const row = level.getComponentInChildren(Choices)!;
  const chosen: number[] = [];
  const heights = () =>
    (['left', 'jump'] as const).map((key) => Math.round(scene.pads.live(key)!.y));
  const before = heights();
  row.onChoose((index) => chosen.push(index));
  row.show();
  // The row waits 0.6 s for the pads and slides for 0.5 s, so it is still moving at the first tap,
  // which must not count.
  await wait(0.98);
  await tap('a', 0.02);
  expect(await holdKey('right')).toBe(0);
  await tap('b');
  row.busy = true;
  await tap('a');
  expect(chosen).toEqual([1]);
  // Each step comes after 0.8 s, so `show`, which needs 1.1 s, is cut off on its way. The last
  // `hide` finds the row already hidden.
  for (const step of [row.hide, row.show, row.hide, row.hide]) {
    // Taken off the row, the methods would lose their `this`.
    step.call(row);
    await wait(0.8);
  }
  expect(await holdKey('right')).toBe(10);
  // The level has a jump pad of its own, so the scene's must stay hidden when the pads return.
  expect([heights(), scene.nodeTouchJump.active]).toEqual([before, false]);
});

test("a level's pads keep to their corners in a window of another shape, also while they are away", async () => {
  const { scene, resize, wait } = await tryOut(<Pad move="left" />, <Pad move="jump" />);
  const expectInCorners = () => {
    for (const key of ['left', 'jump'] as const) {
      const [copy, own] = [scene.pads.live(key)!.worldPosition, scene.pads.of(key).worldPosition];
      expect(Math.hypot(copy.x - own.x, copy.y - own.y)).toBeLessThan(0.01);
    }
  };
  resize(844, 390);
  expectInCorners();
  slidePads(scene, 'away');
  await wait(0.6);
  // Resized while they are out of sight: they must come back to the new corners, not to those they
  // left.
  resize(1024, 768);
  slidePads(scene, 'back');
  await wait(0.6);
  expectInCorners();
});

test('the timing bar judges by where its marker is, and begins anew in the middle', async () => {
  const { level, wait } = await tryOut(<TimingBar x={0} y={0} />);
  const bar = level.getComponentInChildren(Timing)!;
  const shots = [];
  // The marker rises first, is back in the middle after about 0.8 s, then goes below. If a new
  // showing ran on from the last stop, the second shot would fall at 1.2 s and be "low".
  for (const seconds of [0.4, 0.8, 1.2, 1.65]) {
    bar.showBar();
    await wait(seconds);
    shots.push(bar.stop());
  }
  expect(shots).toEqual(['high', 'hit', 'low', 'hit']);
});

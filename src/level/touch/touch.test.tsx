import { expect, test, vi } from 'vitest';
import { tryOut } from '@/dev/workshop/kit/tryOut';
import { BoxCollider } from '@/engine';
import { Tools } from '@/framework';
import { dragRestartButton } from '../kit/hud';
import { GROUND_Y } from '../measures';
import { dragAndDrop, onFlick, onRub, onTap } from '.';

const SIZE = { width: 40, height: 40 };
const near = (x: number, y: number) => ({ x: expect.closeTo(x, 0), y: expect.closeTo(y, 0) });

test('a thing in a mirrored parent stays under the finger while the camera moves, and finds its way home', async () => {
  const { scene, find, touch, tap, wait } = await tryOut(
    <node scaleX={-1}>
      <node name="thing" x={100} {...SIZE} />
    </node>,
  );
  const thing = find('thing');
  const onTap = vi.fn();
  dragAndDrop(thing, { threshold: 50, onTap });
  await tap(thing);
  let finger = await touch(thing);
  await finger.moveBy(49, 0);
  expect(thing.position).toEqual(near(100, 0));
  await finger.moveBy(51, 30);
  scene.nodeCamera.x = 200;
  await wait(0.1);
  expect(thing.position).toEqual(near(-200, 30));
  await finger.lift();
  await wait(0.25);
  finger = await touch(thing);
  await finger.moveBy(0, 80);
  await finger.lift();
  await wait(0.4);
  expect(thing.position).toEqual(near(100, 0));
  expect(onTap).toHaveBeenCalledOnce();
});

test('a loose thing hears a tap as well, even where its target is within reach', async () => {
  const { find, tap, drag } = await tryOut(<node name="thing" {...SIZE} />);
  const [onTap, onDrop] = [vi.fn(), vi.fn()];
  dragAndDrop(find('thing'), { onTap, targets: [{ at: find('thing'), again: true, onDrop }] });
  await tap('thing');
  expect([onTap, onDrop].map((heard) => heard.mock.calls.length)).toEqual([1, 0]);
  await drag('thing', { x: 60, y: 0 });
  expect([onTap, onDrop].map((heard) => heard.mock.calls.length)).toEqual([1, 1]);
});

test('the first target that fits takes the thing for good', async () => {
  const { find, drag, wait } = await tryOut(
    <node name="narrow" x={200} width={30} height={30} />,
    <node name="wide" x={220} width={200} height={200} />,
    <node name="thing" {...SIZE} />,
  );
  const log: string[] = [];
  const note = (name: string) => () => log.push(name);
  dragAndDrop(find('thing'), {
    targets: [
      { at: find('narrow'), inside: true, onDrop: note('too small') },
      { at: find('wide'), when: () => false, onDrop: note('shut') },
      { at: find('wide'), snap: true, onDrop: note('taken') },
      { at: find('narrow'), onDrop: note('too late') },
    ],
  });
  await drag('thing', 'narrow');
  await wait(0.4);
  await drag('thing', { x: 0, y: 0 });
  expect([log, find('thing').position]).toEqual([['taken'], near(220, 0)]);
});

test.each([
  { what: 'a body', body: true, y: 100 },
  { what: 'a body in the ground', body: true, y: -200 },
  { what: 'a picture', body: false, y: 100 },
])('$what that is let go ends on the floor', async ({ body, y }) => {
  const { find, drag, wait } = await tryOut(
    <node name="thing" y={-100} {...SIZE}>
      {body && <BoxCollider />}
    </node>,
  );
  dragAndDrop(find('thing'), { miss: 'fall' });
  await drag('thing', { x: 100, y });
  await wait(2);
  expect(find('thing').x).toBeCloseTo(100, -1);
  expect(find('thing').y).toBeCloseTo(GROUND_Y + 20, -1);
});

test('a drag keeps to the axis that it took first, and to its bounds', async () => {
  const { find, touch } = await tryOut(<node name="thing" {...SIZE} />);
  dragAndDrop(find('thing'), { axis: 'either', threshold: 50, bounds: { top: 90 }, miss: 'stay' });
  const finger = await touch('thing');
  await finger.moveBy(30, 60);
  await finger.moveBy(200, 100);
  await finger.lift();
  expect(find('thing').position).toEqual(near(0, 90));
});

test.each([7, 8])(
  'a switch that is flicked %i times at once ends as it should, and never flashes',
  async (taps) => {
    const { find, tap, wait } = await tryOut(<node name="switch" {...SIZE} />);
    const turns: number[] = [];
    onFlick(find('switch'), () => turns.push(Tools.time()));
    for (let i = 0; i < taps; i++) await tap('switch');
    await wait(0.5);
    expect(turns.length % 2).toBe(taps % 2);
    expect(turns.length).toBeLessThan(taps);
    for (const [i, at] of turns.slice(1).entries()) expect(at - turns[i]).toBeGreaterThan(0.19);
  },
);

test('rubbing takes six strokes within one touch, and works once', async () => {
  const { find, touch } = await tryOut(<node name="lamp" {...SIZE} />);
  const rubbed = vi.fn();
  const onMiss = vi.fn();
  onRub(find('lamp'), rubbed, { onMiss });
  const counts = [];
  for (const [strokes, right] of [
    [5, 25],
    [8, -5], // it turns, but never gets across
    [5, 25],
    [6, 25],
    [8, 25],
  ]) {
    const finger = await touch('lamp');
    for (let i = 0; i < strokes; i++) await finger.moveTo({ x: i % 2 ? right : -35, y: 0 }, 0.05);
    await finger.lift();
    counts.push(rubbed.mock.calls.length);
  }
  expect(counts).toEqual([0, 0, 0, 1, 1]);
  expect(onMiss).toHaveBeenCalledOnce();
});

test('the restart button can be pulled into the level without restarting it', async () => {
  const { scene, find, touch, wait } = await tryOut(<node name="tag" {...SIZE} />);
  const tag = find('tag');
  const onMove = vi.fn();
  dragRestartButton(tag, onMove);
  const finger = await touch(scene.buttonRestart.node);
  await finger.moveTo({ x: 0, y: 0 });
  expect([tag.active, tag.position]).toEqual([true, near(0, 60)]);
  expect(onMove.mock.lastCall![0].contains(tag.worldPosition)).toBe(true);
  await finger.lift();
  await wait(1);
  expect([tag.active, scene.isValid]).toEqual([false, true]);
});

test('what a finger tries in the wrong way shakes, and only then', async () => {
  const { find, tap, drag, wait } = await tryOut(
    <node name="toTap" x={-200} {...SIZE} />,
    <node name="toCarry" {...SIZE} />,
    <node name="toRub" x={200} {...SIZE} />,
    <node name="stuck" y={100} {...SIZE} />,
  );
  onTap(find('toTap'), () => {});
  dragAndDrop(find('toCarry'));
  dragAndDrop(find('stuck'), { when: () => false });
  onRub(find('toRub'), () => {});
  const shakes = async (name: string, touch: () => Promise<void>) => {
    await touch();
    await wait(0.05);
    const isLeaning = find(name).lean !== 0;
    await wait(0.6);
    return isLeaning;
  };
  const pull = (name: string) => () => drag(name, { x: find(name).x + 60, y: 0 });

  expect(await shakes('toTap', pull('toTap'))).toBe(true);
  expect(await shakes('toTap', () => tap('toTap'))).toBe(false);
  expect(await shakes('toCarry', () => tap('toCarry'))).toBe(true);
  expect(await shakes('toCarry', pull('toCarry'))).toBe(false);
  expect(await shakes('toRub', () => tap('toRub'))).toBe(true);
  expect(await shakes('stuck', pull('stuck'))).toBe(true);
});

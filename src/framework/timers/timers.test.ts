import { beforeEach, expect, test, vi } from 'vitest';
import { AppEvent, app, Node, setHost, TestHost } from '@/engine';
import { type Task, TaskManager, Timer } from '..';

let host: TestHost;

beforeEach(() => {
  host = new TestHost();
  setHost(host);
  app.reset();
});

test('a delayed call comes once, a loop goes on until its callback stops it, errors or not', () => {
  const once = vi.fn();
  const later = Timer.callLater(0.5, once);
  host.clock.advance(0.4);
  expect(once).not.toHaveBeenCalled();
  host.clock.advance(5);
  expect(once).toHaveBeenCalledOnce();
  expect(later).toMatchObject({ count: 1, span: 0.5 });
  expect(later.isRunning()).toBe(false);

  const loop = vi.fn((timer: Timer) => {
    if (timer.count === 3) timer.stop();
    throw new Error('broken');
  });
  Timer.callLoop(1, loop, true);
  expect(host.complaints).toEqual([]);
  host.clock.advance(10);
  expect(loop).toHaveBeenCalledTimes(3);
  expect(host.complaints).toHaveLength(3);
});

test('started anew it counts anew; an endless one that nobody owns is reported', () => {
  const tick = vi.fn();
  const timer = Timer.callLoop(1, tick);
  expect(host.complaints).toHaveLength(3);
  host.clock.advance(1.5);
  timer.start(true);
  host.clock.advance(0.9);
  expect(timer.count).toBe(0);
  host.clock.advance(0.2);
  expect(timer.count).toBe(1);
  expect(tick).toHaveBeenCalledTimes(2);
});

test('a bound timer lives with its node, shows nowhere, and rests with it and while the page is hidden', () => {
  const tick = vi.fn();
  const node = new Node();
  const stoppedBefore = Timer.callLoop(1, tick, node);
  stoppedBefore.stop();
  const timer = Timer.callLoop(1, tick, node);
  host.clock.advance(3);
  expect(tick).not.toHaveBeenCalled();

  app.scene.addChild(node);
  expect(node.children).toHaveLength(0);
  host.clock.advance(1.7);
  expect(tick).toHaveBeenCalledTimes(1);

  const wake = node.rest();
  host.clock.advance(60);
  app.events.emit(AppEvent.hidden);
  wake();
  host.clock.advance(60);
  expect(timer.isRunning()).toBe(true);
  app.events.emit(AppEvent.shown);
  host.clock.advance(0.2);
  expect(tick).toHaveBeenCalledTimes(1);
  host.clock.advance(0.2);
  expect(tick).toHaveBeenCalledTimes(2);

  app.events.emit(AppEvent.hidden);
  const late = Timer.callLoop(1, tick, node);
  node.rest()();
  host.clock.advance(60);
  app.events.emit(AppEvent.shown);
  host.clock.advance(0.9);
  expect(late.count).toBe(0);
  host.clock.advance(0.2);
  expect(late.count).toBe(1);

  node.destroy();
  tick.mockClear();
  timer.start();
  host.clock.advance(5);
  expect(tick).not.toHaveBeenCalled();
});

test('a loop goes on when the player sets his clock back', () => {
  const timer = Timer.callLoop(1, () => {}, true);
  host.clock.advance(1.5);
  const now = host.clock.now.bind(host.clock);
  host.clock.now = () => now() - 3600;
  host.clock.advance(3);
  expect(timer.count).toBe(4);
});

test('a finished bound timer leaves nothing on its node', () => {
  const node = app.scene.addChild(new Node());
  Timer.callLater(1, () => {}, node);
  host.clock.advance(2);
  expect(node.components).toHaveLength(0);
});

test('batches follow each other, their tasks run together and count once', () => {
  const steps: string[] = [];
  const open: Record<string, () => void> = {};
  const task =
    (name: string): Task =>
    (done) => {
      steps.push(name);
      open[name] = done;
    };
  const manager = new TaskManager((done, total) => steps.push(`${done}/${total}`));
  manager.push([task('a'), task('b')]);
  manager.push([]);
  manager.push([task('c')]);
  manager.start(() => steps.push('end'));
  open.b();
  open.b();
  expect(steps).toEqual(['a', 'b', '1/3']);
  open.a();
  open.c();
  expect(steps.slice(3)).toEqual(['2/3', 'c', '3/3', 'end']);

  const empty = vi.fn();
  new TaskManager().start(empty);
  expect(empty).toHaveBeenCalledOnce();
});

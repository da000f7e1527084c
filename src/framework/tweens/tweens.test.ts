/*
 * Plays the ready-made movements in simulated time and checks where they leave their nodes and
 * when they call back. Each test gets a fresh host and an empty scene. `run` moves the app's
 * frames and the host's clock on together, as an effect may need both: tiles blow away by actions,
 * but the end comes from a `Timer`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { app, Label, moveBy, Node, setHost, TestHost } from '@/engine';
import { CustomTween, EffectGoneWithWind } from '..';

let host: TestHost;

beforeEach(() => {
  host = new TestHost();
  setHost(host);
  app.reset();
});

const run = (seconds: number) => {
  for (let t = 0; t < seconds; t += 1 / 60) {
    app.tick(1 / 60);
    host.clock.advance(1 / 60);
  }
};

test('a shake ends where it began and stops nothing; a pulse replaces what went on', () => {
  const node = app.scene.addChild(new Node());
  node.setPosition(100, 0);
  CustomTween.scaleForever(node);
  CustomTween.shake1(node);
  // The shake takes 9 steps of 0.04 s, 0.36 s in all, while the pulse is just reaching its first
  // peak of 1.05.
  run(0.5);
  expect(node.position).toEqual({ x: expect.closeTo(100), y: expect.closeTo(0) });
  expect(node.scale).toBeGreaterThan(1);
  node.runAction(moveBy(1, 100, 0));
  // Stops the move just begun, so x stays at 100, and heads for a scale of 1.5 within 0.5 s.
  CustomTween.scaleForever(node, 0.5, 0.5);
  run(0.5);
  expect(node.x).toBeCloseTo(100);
  expect(node.scale).toBeCloseTo(1.5, 1);
  expect(CustomTween.rotateForever(null)).toBeNull();
});

test('a text is written letter by letter', () => {
  const label = app.scene.addChild(new Node()).addComponent(Label);
  // The egg takes two UTF-16 units but must appear as one letter.
  const timer = CustomTween.wordForWordShow(label, '蛋🥚!');
  const seen = [1, 2, 3, 4].map(() => {
    // Slightly more than the interval, so that rounding can't hold back a call. The fourth call
    // finds no letter left and stops the timer.
    host.clock.advance(0.1001);
    return label.text;
  });
  expect(seen).toEqual(['蛋', '蛋🥚', '蛋🥚!', '蛋🥚!']);
  expect(timer.isRunning()).toBe(false);
});

test('a pop ends full-sized, a shaken head upright, and an eye opens and closes', () => {
  const [popped, shaken] = [new Node(), new Node()].map((node) => app.scene.addChild(node));
  const eye = app.scene.addChild(CustomTween.newEffectBlink());
  const seen: string[] = [];
  CustomTween.scalePop(popped);
  CustomTween.roke(shaken);
  eye.open(0.2, () => eye.close(0.2, () => seen.push('closed')));
  run(0.05);
  expect(popped.scale).toBeLessThan(1);
  expect(shaken.angle).not.toBe(0);
  // At 0.65 s the pop (0.25 s) and both eye movements (0.4 s) are over, and the head rests in its
  // pause.
  run(0.6);
  expect([popped.scale, shaken.angle]).toEqual([1, expect.closeTo(0)]);
  expect(seen).toEqual(['closed']);
});

test('the old screen blows away once', () => {
  const wind = app.scene.addChild(new EffectGoneWithWind('test'));
  const done = vi.fn();
  wind.playStage2(done);
  // A tile needs 0.3 s to vanish, so none can be gone yet.
  run(0.25);
  expect(done).not.toHaveBeenCalled();
  run(0.5);
  expect(done).toHaveBeenCalledOnce();
  expect(wind.isValid).toBe(false);
});

/*
 * Runs action lists on a stage with a cat and a dog and checks where they stand after simulated
 * time. The app is reset before the nodes are built, because a reset replaces the scene. Time
 * passes only through ticks of 1/60 s, and the last test checks a change of parent instead of
 * actions.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  actionManager,
  app,
  call,
  delay,
  ifStopped,
  later,
  meanwhile,
  moveBy,
  moveTo,
  Node,
  on,
  repeat,
  seq,
  setHost,
  TestHost,
  until,
} from '..';

let stage: Node;
let cat: Node;
let dog: Node;

beforeEach(() => {
  setHost(new TestHost());
  app.reset();
  stage = app.scene.addChild(new Node('stage'));
  cat = stage.addChild(new Node('cat'));
  dog = stage.addChild(new Node('dog'));
});

function pass(seconds: number): void {
  for (let i = 0; i < Math.round(seconds * 60); i++) app.tick(1 / 60);
}

test('one list moves several nodes, each step from where the last one left things', () => {
  let bAllowed = false;
  // Reads cat.x when its turn comes: 100 in the first round, 200 in the second. A moveTo built
  // here directly would keep 0.
  const chase = later(() => on(dog, moveTo(1, cat.x, 0)));
  const wait = until(() => bAllowed);
  stage.runAction(repeat(2, seq(on(cat, moveBy(1, 100, 0)), wait, chase)));
  pass(3);
  expect([cat.x, dog.x]).toEqual([expect.closeTo(100), 0]);
  bAllowed = true;
  pass(3.1);
  expect([cat.x, dog.x, stage.x]).toEqual([expect.closeTo(200), expect.closeTo(200), 0]);
});

test('the list goes on without an actor who is gone, and past a branch with nothing in it', () => {
  const end = call(() => void (dog.x = 7));
  const nothing = later(() => null);
  // Null becomes an empty sequence, which hands its time on. Once the cat is gone, both delays of
  // 100 s count as over.
  stage.runAction(seq(on(cat, delay(100)), nothing, on(cat, delay(100)), end));
  pass(0.5);
  cat.destroy();
  pass(0.1);
  expect(dog.x).toBe(7);
});

test('what runs meanwhile is paused and stopped with the list, which tidies up once', () => {
  let tidied = 0;
  const tidy = () => void tidied++;
  const beside = on(cat, meanwhile(moveBy(10, 1000, 0)));
  // The first tidy never runs, as its delay ends normally; only the dog's unfinished move adds to
  // the count.
  stage.runAction(
    seq(ifStopped(delay(0), tidy), beside, on(dog, ifStopped(moveBy(10, 1000, 0), tidy))),
  );
  pass(1);
  const places = [cat.x, dog.x];
  expect(Math.min(...places)).toBeGreaterThan(90);
  actionManager.setPaused(stage, true);
  pass(1);
  actionManager.setPaused(stage, false);
  stage.stopAllActions();
  pass(1);
  expect([cat.x, dog.x, tidied]).toEqual([...places, 1]);
});

test.each([
  { scaleX: 1, scaleY: 1, angle: 0 },
  { scaleX: -1, scaleY: 1, angle: 0 },
  { scaleX: -2, scaleY: 2, angle: 40 },
])('who moves into a parent of %o and back looks the same all the time', (parent) => {
  Object.assign(dog, { x: 50, y: -20, ...parent });
  const own = { x: 10, y: 30, scaleX: -0.5, scaleY: 0.5, angle: 20 };
  Object.assign(cat, own);
  const near = (numbers: object) =>
    Object.fromEntries(Object.entries(numbers).map(([key, n]) => [key, expect.closeTo(n)]));
  // Copies the numbers now, so later changes to the transform can't alter what is expected.
  const before = near(cat.worldTransform);
  cat.moveInto(dog);
  expect({ ...cat.worldTransform }).toEqual(before);
  cat.moveInto(stage);
  // Equal looks wouldn't prove this: scales of 0.5 and -0.5 at 200° look like -0.5 and 0.5 at 20°.
  expect(cat).toMatchObject(near(own));
});

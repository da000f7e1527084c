/*
 * Plays raw touches on small trees of boxes and compares which nodes hear them and in what order.
 * Nodes passed through `listen` write their name and the phase into the shared `heard`, `play`
 * sends raw calls with a frame after each, and `touchedAt` uses both to ask who lies under a
 * point. `heard` grows until a test or `touchedAt` empties it, so an expected list covers
 * everything since then.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  app,
  BlockTouches,
  Camera,
  clone,
  input,
  Mask,
  Node,
  NodeTouch,
  NodeTouchCapture,
  ScreenFixed,
  setHost,
  TestHost,
  type TouchEvent,
} from '..';

let heard: string[];

beforeEach(() => {
  heard = [];
  setHost(new TestHost());
  app.reset();
});

/**
 * The position is the middle of the box in its parent's space: size 100 at x 100 covers 50 to 150.
 */
function box(name: string, parent: Node, x: number, y: number, size = 100): Node {
  const node = new Node(name);
  node.setContentSize(size, size);
  node.setPosition(x, y);
  parent.addChild(node);
  return node;
}

/**
 * Returns the node so that calls can be nested; `tag` tells two sets of listeners on one node
 * apart.
 */
function listen(node: Node, tag = node.name): Node {
  for (const [phase, event] of Object.entries(NodeTouch)) {
    node.on(event, () => heard.push(`${tag} ${phase}`));
  }
  return node;
}

/** Raw events, each in its own frame. */
function play(...events: (() => void)[]): void {
  for (const event of events) {
    event();
    app.tick(1 / 60);
  }
}

/**
 * `down`, `move` and `up` only prepare a call, so that `play` can put a frame between them.
 */
const down =
  (x: number, y: number, id = 1) =>
  () =>
    input.touchBegan(id, x, y);
const move =
  (x: number, y: number, id = 1) =>
  () =>
    input.touchMoved(id, x, y);
const up =
  (x: number, y: number, id = 1) =>
  () =>
    input.touchEnded(id, x, y);

/** Who is touched at a point. */
function touchedAt(x: number, y: number): string | undefined {
  heard = [];
  // Lifts the finger again, so that the next question starts with none down. The first entry heard
  // is the innermost node's, as a start goes outwards from there.
  play(down(x, y), up(x, y));
  return heard[0]?.split(' ')[0];
}

test('a finger finds what is drawn on top', () => {
  const under = listen(box('under', app.scene, 100, 100));
  const over = listen(box('over', app.scene, 150, 100));
  // Both boxes cover x 125 (50 to 150 and 100 to 200); at equal z order the later sibling wins.
  expect(touchedAt(125, 100)).toBe('over');
  under.zIndex = 1;
  expect(touchedAt(125, 100)).toBe('under');
  const child = listen(box('child', under, 0, 0, 20));
  expect(touchedAt(100, 100)).toBe('child');
  child.zIndex = -1;
  expect(touchedAt(100, 100)).toBe('under');
  // Opacity plays no part in the hit test: an invisible node still takes touches.
  under.opacity = 0;
  expect(touchedAt(100, 100)).toBe('under');
  under.scaleX = 0;
  expect(touchedAt(125, 100)).toBe('over');
  over.angle = 45;
  // This point is 45 left of and 45 above the middle, inside the box if it were not turned. Turned
  // by 45 degrees, the sides lie 50 away along that diagonal and the point about 64.
  expect(touchedAt(105, 145)).toBeUndefined();
  expect(touchedAt(150, 165)).toBe('over');
});

test('a finger finds things where the camera shows them, and nothing behind the edge of a mask', () => {
  const layer = box('layer', app.scene, 0, 0, 0);
  const eye = box('eye', app.scene, 0, 0, 0);
  eye.addComponent(Camera, { layer });
  listen(box('door', layer, 1500, 100));
  listen(box('pad', layer, 300, 100)).addComponent(ScreenFixed);
  eye.x = 1000;
  // The camera has moved by 1000, so the door at 1500 shows at 500, while the fixed pad stays at
  // 300.
  expect(touchedAt(500, 100)).toBe('door');
  expect(touchedAt(300, 100)).toBe('pad');
  const window = box('window', app.scene, 500, 400);
  const mask = window.addComponent(Mask);
  listen(box('row', window, 80, 0));
  // The row covers 530 to 630 but its window ends at 550, so 540 hits and 600 is cut off until the
  // mask is disabled.
  expect(touchedAt(540, 400)).toBe('row');
  expect(touchedAt(600, 400)).toBeUndefined();
  mask.enabled = false;
  expect(touchedAt(600, 400)).toBe('row');
});

test('a touch stays with the node it began on, whatever its handlers do to that node', () => {
  const shelf = box('shelf', app.scene, 0, 0, 0);
  const prop = listen(box('prop', app.scene, 100, 100));
  prop.on(NodeTouch.start, () => shelf.addChild(prop));
  prop.on(NodeTouch.move, (event: TouchEvent) => {
    // Hiding and showing again within one handler must not cancel the touch.
    prop.active = false;
    prop.active = true;
    prop.setPosition(prop.x + event.getDeltaX(), prop.y + event.getDeltaY());
  });
  play(down(110, 100), move(400, 300), move(500, 300), up(500, 300));
  expect(heard).toEqual(['prop start', 'prop move', 'prop move', 'prop end']);
  // The moves add 290 and 100 to x and 200 and 0 to y, so the prop goes from 100, 100 to 490, 300.
  expect(prop.position).toEqual({ x: 490, y: 300 });
});

test('a touch ends with "cancel" beside its node, when the node is hidden, or when the system wants it', () => {
  const node = listen(box('node', listen(box('group', app.scene, 0, 0, 0)), 100, 100));
  play(down(100, 100), up(400, 100));
  expect(heard).toEqual(['node start', 'group start', 'node cancel', 'group cancel']);
  heard = [];
  play(down(100, 100), () => input.releaseAll());
  expect(heard).toEqual(['node start', 'group start', 'node cancel', 'group cancel']);
  heard = [];
  play(down(100, 100));
  node.active = false;
  play(move(120, 100), up(120, 100));
  // Only the hidden node is cancelled at once; the group goes on hearing the touch until the
  // finger lifts.
  expect(heard).toEqual(['node start', 'group start', 'node cancel', 'group move', 'group cancel']);
  node.active = true;
  heard = [];
  play(down(100, 100));
  node.destroy();
  play(up(100, 100));
  // A destroyed node hears nothing more, not even its cancel, but the group around it still does.
  expect(heard).toEqual(['node start', 'group start', 'group cancel']);
});

test('a thing that flies on under a resting finger has been tapped', () => {
  const bee = listen(box('bee', app.scene, 100, 100, 40));
  play(down(110, 100));
  bee.x = 300;
  // The bee now covers 280 to 320, yet a finger that moved only 2 pixels still counts as a tap.
  // Below, 70 pixels are too many.
  play(up(112, 100));
  expect(heard.at(-1)).toBe('bee end');
  bee.x = 100;
  play(down(110, 100));
  bee.x = 300;
  play(up(180, 100));
  expect(heard.at(-1)).toBe('bee cancel');
});

test('handlers may come and go while a finger is down, and copies start without any', () => {
  const node = listen(box('node', app.scene, 100, 100));
  listen(node, 'second');
  play(down(100, 100));
  for (const event of Object.values(NodeTouch)) node.off(event);
  play(move(110, 100), up(110, 100));
  expect(heard).toEqual(['node start', 'second start']);
  expect(node.hasListener(NodeTouch.start)).toBe(false);
  // Gives the node listeners again; without them the check of the copy would prove nothing.
  listen(node);
  expect(clone(node).hasListener(NodeTouch.start)).toBe(false);
});

test('who keeps a touch to itself keeps all of it, except from those who listen first', () => {
  const canvas = box('canvas', app.scene, 512, 288, 2000);
  for (const [phase, event] of Object.entries(NodeTouchCapture)) {
    canvas.on(event, () => heard.push(`canvas sees ${phase}`));
  }
  const clock = listen(box('clock', canvas, 0, 0));
  const bell = listen(box('bell', clock, 0, 0, 20));
  const blocker = bell.addComponent(BlockTouches);
  play(down(512, 288), up(512, 288));
  expect(heard).toEqual(['canvas sees start', 'bell start', 'canvas sees end', 'bell end']);
  blocker.destroy();
  heard = [];
  play(down(512, 288));
  expect(heard).toEqual(['canvas sees start', 'bell start', 'clock start']);
  heard = [];
  // A second finger, as the first is still down. It lands on the canvas alone, which can be
  // touched though it has only capture listeners.
  play(down(20, 20, 2));
  expect(heard).toEqual(['canvas sees start']);
});

test('fingers are told apart', () => {
  const deltas: number[] = [];
  const pad = listen(box('pad', app.scene, 100, 100));
  const prop = box('prop', app.scene, 400, 100);
  prop.on(NodeTouch.move, (event: TouchEvent) => deltas.push(event.id, event.getDeltaX()));
  // The second move to 410 changes nothing and is not reported, so the next delta is 20, counted
  // from 410.
  play(down(100, 100, 1), down(400, 100, 2), move(410, 100, 2), move(410, 100, 2), up(100, 100, 1));
  play(move(430, 100, 2));
  prop.on(NodeTouch.cancel, (event: TouchEvent) => deltas.push(event.id, event.getDeltaX()));
  play(() => input.touchCancelled(2));
  expect(deltas).toEqual([2, 10, 2, 20, 2, 0]);
  expect(heard).toEqual(['pad start', 'pad end']);
  expect(pad.isValid).toBe(true);
});

test('a finger is numb until somebody lets go for it', () => {
  listen(box('crate', app.scene, 100, 100));
  play(down(100, 100));
  const letGo = input.numbTouches();
  play(move(200, 100), up(200, 100));
  expect(heard).toEqual(['crate start']);
  // The cancel comes within this call, without waiting for a frame.
  letGo();
  expect(heard).toEqual(['crate start', 'crate cancel']);
});

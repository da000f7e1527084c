/*
 * Sends simulated touches through the engine and checks which handlers hear them, in what order
 * and how each touch ends. The handlers write to the shared list `heard`, which is emptied along
 * with the scene before each test. Nodes go into the scene first, then `touch` presses and lifts
 * the finger with a frame after each step, and the list is compared.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { app, Component, input, Node, setHost, TestHost } from '@/engine';
import { type EventTouchEx, ScleableButton, Tools } from '..';

let heard: string[];
/**
 * A click is written as 'tap' in place of its event name, so the end of a touch reads as tap,
 * ended or cancelled.
 */
const hear = (who: string) => (event: EventTouchEx) =>
  void heard.push(`${who} ${event.isClick() ? 'tap' : event.name}`);

beforeEach(() => {
  setHost(new TestHost());
  app.reset();
  heard = [];
});

/**
 * Plates all lie at the same place, so a later one covers the earlier ones.
 */
function plate(): Node {
  const node = app.scene.addChild(new Node());
  node.setContentSize(200, 100);
  return node;
}

/** Puts the finger down in the middle of the plates and lifts it `dx` pixels to the right. */
function touch(dx = 0): void {
  input.touchBegan(1, 0, 0);
  app.tick(1 / 60);
  input.touchEnded(1, dx, 0);
  app.tick(1 / 60);
}

test('a touch goes to all handlers of the topmost node, and through it once they are gone', () => {
  Tools.registerTouchHandler(plate(), hear('below'));
  const above = plate();
  Tools.registerTouchHandler(above, hear('one'));
  Tools.registerTouchHandler(above, hear('two'));
  touch();
  expect(heard).toEqual(['one began', 'two began', 'one tap', 'two tap']);
  Tools.unregisterTouchHandler(above);
  touch();
  // The first touch left four entries, so only what the second one added is compared.
  expect(heard.slice(4)).toEqual(['below began', 'below tap']);
});

test('a component that is taken off a node takes its handler along', () => {
  Tools.registerTouchHandler(plate(), hear('below'));
  const above = plate();
  const owner = above.addComponent(Component);
  Tools.registerTouchHandler(above, hear('above'), owner);
  above.removeComponent(owner);
  touch();
  expect(heard).toEqual(['below began', 'below tap']);
});

test('a tap ends within 20 px and on its node', () => {
  Tools.registerTouchHandler(plate(), hear('plate'));
  // The plate reaches 100 px to each side: 15 is a tap, 25 is too far for a tap but still on the
  // plate, 150 is off it.
  for (const dx of [15, 25, 150]) touch(dx);
  expect(heard.filter((text) => !text.endsWith('began'))).toEqual([
    'plate tap',
    'plate ended',
    'plate cancelled',
  ]);
});

test('a button sounds for taps, is silent while disabled and keeps its scale', () => {
  const node = plate();
  node.scale = -1;
  const button = node.addComponent(ScleableButton);
  const sound = vi.fn();
  ScleableButton.setSoundPlayHandler(sound);
  button.registerOnTouchCallback((event) => {
    hear('button')(event);
    // Notes the scale at the moment of the tap: the mirrored -1 must be back before the callback
    // runs.
    if (event.isClick()) heard.push(`scale ${node.scale}`);
  });
  touch();
  touch(25);
  button.enabled = false;
  touch();
  // The sound handler belongs to the class, not to this button, and would otherwise stay set after
  // the test.
  ScleableButton.setSoundPlayHandler(null);
  expect(sound).toHaveBeenCalledOnce();
  expect(heard).toEqual(['button began', 'button tap', 'scale -1', 'button began', 'button ended']);
  for (let i = 0; i < 30; i++) app.tick(1 / 60);
  expect(node.scale).toBe(-1);
});

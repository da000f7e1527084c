/*
 * Exercises the debug tools on a fresh host and a reset app. Touches go in through the input and
 * need ticks, while zooming and asserting are called directly.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { app, input, setHost, TestHost } from '@/engine';
import { DebugMenu, DebugMouseControlNode, UnitTestCase } from '..';

let host: TestHost;

beforeEach(() => {
  host = new TestHost();
  setHost(host);
  app.reset();
});

test('a menu runs what is tapped', () => {
  const actions = [vi.fn(), vi.fn(), vi.fn()];
  const menu = new DebugMenu(
    actions.map((action, i) => [`${i}`, action] as const),
    250,
    50,
  );
  app.scene.addChild(menu).setPosition(100, 400);
  expect(menu.children[0]).toMatchObject({ width: 258, height: 166 });
  // The menu's top is at 400, so this is the middle of the second button: 400 - 83 = 317.
  input.touchBegan(1, 200, 400 - 4 - 50 - 4 - 25);
  app.tick(1 / 60);
  input.touchEnded(1, 200, 400 - 4 - 50 - 4 - 25);
  app.tick(1 / 60);
  expect(actions.map((action) => action.mock.calls.length)).toEqual([0, 1, 0]);
});

test('the wheel zooms around the mouse, and not too far out', () => {
  const node = app.scene.addChild(new DebugMouseControlNode());
  const under = () => node.convertToNodeSpaceAR({ x: 300, y: 200 });
  const before = under();
  // Five steps are cut to one, so the scale goes from 1 to 1.5.
  node.onCameraZoom(5, 300, 200);
  expect(node.scale).toBe(1.5);
  expect(under().x).toBeCloseTo(before.x);
  expect(under().y).toBeCloseTo(before.y);
  // The second step already reaches the lower limit of 0.5; the rest must not pass it.
  for (let i = 0; i < 9; i++) node.onCameraZoom(-1, 0, 0);
  expect(node.scale).toBe(0.5);
});

test('what fails is counted and told', () => {
  class Sum extends UnitTestCase {}
  const sum = new Sum();
  sum.assertEquals('一加一', 1 + 1, 2);
  sum.assertEquals('一加二', 1 + 2, 4);
  // Fails because 4 equals 4, which makes two failures in three checks.
  sum.assertNotEquals('一加三', 1 + 3, 4);
  expect(sum).toMatchObject({ assertCount: 3, assertFaildCount: 2 });
  expect(host.complaints[0]).toBe('Sum: 断言异常：一加二 期望==[4] 实际值：[3]');
});

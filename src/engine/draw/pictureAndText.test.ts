/*
 * Checks what happens to pictures and texts when something changes later: pictures that arrive out
 * of order, a second picture fitted into a box, a text replaced under a length limit, and a label
 * sized after its text. The first test sets its own host and holds back the loading by hand.
 */
import { expect, test, vi } from 'vitest';
import { app, assets, Label, Node, RichText, Sprite, SpriteFrame, setHost, TestHost } from '..';

const CRATE = '2d/game/common/crate';
const DOOR = '2d/game/common/doorWood';

test('of two pictures that are asked for the last one stays, whichever comes first', async () => {
  setHost(new TestHost());
  const arrivals = new Map<string, () => void>();
  // Each picture waits until the test calls its entry in arrivals.
  assets.register('picture', (path) => () => {
    return new Promise((resolve) => arrivals.set(path, () => resolve(SpriteFrame.fromPath(path))));
  });
  const sprite = app.scene.addChild(new Node()).addComponent(Sprite);
  const done = vi.fn();
  sprite.loadSpriteFrame(CRATE, done);
  sprite.loadSpriteFrame(DOOR, done);
  // Lets the loaders start, since both entries must be there before they are called.
  await Promise.resolve();
  arrivals.get(DOOR)!();
  arrivals.get(CRATE)!();
  await assets.whenIdle();
  expect(sprite.path).toBe(DOOR);
  // The overtaken request is answered too.
  expect(done).toHaveBeenCalledTimes(2);
});

test('pictures of any shape are fitted into the first box', () => {
  const node = new Node();
  const sprite = node.addComponent(Sprite);
  node.setContentSize(50, 100);
  node.setScale(2);
  for (const path of [DOOR, CRATE]) {
    sprite.setSpriteFrameAndKeepSize(SpriteFrame.fromPath(path));
    const { width, height } = node.getBoundingBox();
    // The first box is 50 × 100 at scale 2. Exactly one side or both must fill it, with none
    // beyond, for the second picture as well.
    expect(Math.max(width / 100, height / 200)).toBeCloseTo(1);
    expect(node.scaleX).toBe(node.scaleY);
  }
});

test('a text that is being written shows as many characters as it may, also after it has changed', () => {
  const node = new Node();
  const rich = node.addComponent(RichText, { text: `<b>一二</b><img=${CRATE}/>三四五` });
  const shown = () =>
    node.children
      .filter((child) => child.active)
      .map((child) => child.getComponent(Label)?.text ?? '□')
      .join('');
  rich.setTextLengthLimit(4);
  // The picture counts as one character.
  expect(shown()).toBe('一二□三');
  rich.text = '六七八九十';
  expect(shown()).toBe('六七八九');
  rich.setTextLengthLimit(null);
  expect(shown()).toBe('六七八九十');
});

test('a label keeps the box that it was given after its text', () => {
  const node = new Node();
  const label = node.addComponent(Label, { text: '一二三四五六', fontSize: 40 });
  node.setContentSize(100, 30);
  label.overflow = 'shrink';
  expect([node.width, node.height]).toEqual([100, 30]);
});

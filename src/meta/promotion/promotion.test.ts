import { expect, test } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { input } from '@/engine';
import { FakeSdk } from '@/shell/bridge/FakeSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { vGuessYouLike } from './vGuessYouLike';
import { vJumpOtherGame } from './vJumpOtherGame';

test('a strip rolls to its end and back, follows the finger, and opens what is tapped', async () => {
  const sdk = new FakeSdk();
  const host = await startHeadless();
  const strip = mgrDirector.getUIRoot().addChild(new vGuessYouLike());
  const hubIcon = mgrDirector.getUIRoot().addChild(new vJumpOtherGame());
  await play(host, 0.1);
  const jumpInfo = Array.from({ length: 12 }, (_, i) => ({ index: `game${i}`, url: '' }));
  sdk.answer('/c/openJumpResult', { code: 1, type: 'list', jumpInfo });
  await play(host, 0.1);
  expect([strip._items.length, hubIcon.gameIndex]).toEqual([12, '']);

  const box = strip.layoutBox.node;
  const end = (box.width - strip.nodeMask.width) / 2;
  expect(box.x).toBeCloseTo(end);
  await play(host, 0.4 + 2);
  expect(box.x).toBeLessThan(end - 100);

  // Pulled far past the end, it snaps back there first.
  const { x, y } = strip.nodeMask.worldPosition;
  input.touchBegan(1, x, y);
  input.touchMoved(1, x + 300, y);
  input.touchEnded(1, x + 300, y);
  await play(host, 0.3);
  expect(box.x).toBeCloseTo(end);

  const third = strip._items[2].worldPosition;
  input.touchBegan(1, third.x, third.y);
  await play(host, 1 / 60);
  input.touchEnded(1, third.x, third.y);
  await play(host, 1 / 60);
  expect(sdk.last('/c/jumpOtherGame')).toEqual({ index: 'game2', type: 'list' });
});

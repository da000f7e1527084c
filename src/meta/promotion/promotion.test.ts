import { expect, test } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { input, Sprite } from '@/engine';
import { Tools } from '@/framework';
import { FakeSdk } from '@/shell/bridge/FakeSdk';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCop } from '@/shell/tables/mgrCop';
import { mgrTip } from '@/shell/tips/mgrTip';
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

test('the hub shows no other game until there is one, and goes on asking', async () => {
  const sdk = new FakeSdk();
  const host = await startHeadless();
  const icon = mgrDirector.getUIRoot().addChild(new vJumpOtherGame());
  await play(host, 5);
  const requests = sdk.heard.filter(({ cmd }) => cmd === '/c/openJump');
  expect([requests.length, icon.nodeResource.active]).toEqual([2, false]);
  sdk.answer('/c/openJumpResult', { code: 1, type: 'single', jumpInfo: [{ index: 1, url: '' }] });
  await play(host, 0.1);
  expect(icon.nodeResource.active).toBe(true);
});

const ALL_ROWS = { b_advanced_settting: 1, b_record_video: 1, kefu_text: '客服' };

test.each([
  ['vSettingDialog', {}],
  ['vSettingDialog', ALL_ROWS],
  ['vGotItemDialog', {}],
])('other games cover nothing of %s %o, and without any there is no bar', async (name, cop) => {
  const sdk = new FakeSdk();
  const host = await startHeadless();
  mgrChannel._isSupportRecordShare = true;
  mgrCop.remoteCop = { b_jump_other_game3: 1, ...cop };
  const dialog = mgrDirector.openDialog(name, { itemId: 1 })!;
  await play(host, 0.6);
  const strip = mgrTip.jumpOtherGameBanner as vGuessYouLike;
  expect(strip.nodeResource.active).toBe(false);

  sdk.answer('/c/openJumpResult', { code: 1, type: 'list', jumpInfo: [{ index: 1, url: '' }] });
  await play(host, 0.1);
  expect(strip.nodeResource.active).toBe(true);
  const card = dialog
    .getComponentsInChildren(Sprite)
    .find(({ path }) => path === '2d/ui/common/panel')!;
  const { yMin, yMax } = Tools.calcNodeBoundingBoxToWorld(strip.nodeBg);
  expect(yMin).toBeGreaterThanOrEqual(0);
  expect(yMax).toBeLessThan(Tools.calcNodeBoundingBoxToWorld(card.node).yMin);
});

/*
 * Plays the shops without a screen, from the click to the stored record. A fake SDK notes what the
 * game sends and gives the answers, play lets game time pass, and starting again on the same host
 * shows what was saved. The tests cover parts for videos, the wait between videos, parts out of
 * reach and paid orders that can't be delivered at once.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { app, Skeleton, type TestHost } from '@/engine';
import { type DialogBase, type EventTouchEx, RolePartType } from '@/framework';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { mgrRole } from '@/player/outfit/mgrRole';
import { FakeSdk } from '@/shell/bridge/FakeSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { mgrCop } from '@/shell/tables/mgrCop';
import { mgrTip } from '@/shell/tips/mgrTip';
import { mgrShop } from './mgrShop';
import type { vPartTrialDialog } from './vPartTrialDialog';
import type { vShopPartDialog } from './vShopPartDialog';

const COWBOY_HAT = 10005;
const SAFETY_HAT = 10001;
const YELLOW_BALL = 40001;
/**
 * The touch handler called below asks for nothing but isClick.
 */
const CLICK = { isClick: () => true } as EventTouchEx;

let host: TestHost;
let sdk: FakeSdk;

beforeEach(async () => {
  sdk = new FakeSdk();
  host = await startHeadless();
  // No videos by default; a test that needs them raises the ratio to 100 itself.
  offerVideos(0);
});

/** How often a video is offered, in percent. */
const offerVideos = (ratio: number) =>
  mgrCop.onReceiveSdkCop(JSON.stringify({ ad_video_ratios: Array(16).fill(ratio).join(';') }));

/**
 * The half second lets the dialog load before its nodes and list are used.
 */
async function openShop(): Promise<vShopPartDialog> {
  const shop = mgrDirector.openDialog('vShopPartDialog') as vShopPartDialog;
  await play(host, 0.5);
  return shop;
}

/** What hangs on a bone of the figure before the mirror. */
const hangsOn = (shop: vShopPartDialog, bone: string) =>
  shop.nodeRoleSpine
    .getComponent(Skeleton)!
    .getAttachedNode(bone)
    .children.map(({ name }) => name);

test('a hat for a video is owned, worn and seen, also after the game was started anew', async () => {
  offerVideos(100);
  const shop = await openShop();
  // Sends the last video request back with a result code, so that the reward carries the data it
  // was asked with.
  const answer = (code: number) =>
    sdk.answer('/c/openAdvResult', { ...sdk.last('/c/openAdv'), code });
  shop.onClickItem(COWBOY_HAT);
  // Code 0 is a video without a reward: the hat must not be worn.
  answer(0);
  await play(host, 0.1);
  expect(mgrRole.getRolePart(RolePartType.hat)).toBeNull();

  await play(host, 1);
  shop.onClickItem(COWBOY_HAT);
  // The failed attempt doesn't block the next one, so there are two requests by now.
  expect(sdk.heard.filter(({ cmd }) => cmd === '/c/openAdv')).toHaveLength(2);
  answer(1);
  await play(host, 0.5);
  // A single reward gives a single hat, and it is put on without another click.
  expect(mgrPlayer.getItemAmount(COWBOY_HAT)).toBe(1);
  expect(hangsOn(shop, 'maozi')).toEqual(['2d/part/10005']);
  expect(app.scene.find('vGotPartDialog')).toBeTruthy();

  await play(host, 1.5);
  // The same host keeps the record, so amount and worn hat must survive the start.
  await startHeadless(host);
  expect(mgrPlayer.getItemAmount(COWBOY_HAT)).toBe(1);
  expect(mgrRole.getRolePart(RolePartType.hat)).toBe(COWBOY_HAT);
  // Without videos the hat is still in the wardrobe, so that it can be taken off.
  offerVideos(0);
  const later = await openShop();
  // The cowboy hat is listed because it is owned, though no video is on offer.
  expect(later._items.datas).toEqual([SAFETY_HAT, COWBOY_HAT]);
  later.onClickItem(COWBOY_HAT);
  expect(hangsOn(later, 'maozi')).toEqual([]);
});

test.each([
  ['vShopPartDialog', (shop: DialogBase) => (shop as vShopPartDialog).onClickItem(COWBOY_HAT)],
  ['vPartTrialDialog', (offer: DialogBase) => (offer as vPartTrialDialog).onTouchButtonAd(CLICK)],
])(
  'in %s a part is had for one video after the other, and who is early is told so',
  async (name, ask) => {
    offerVideos(100);
    // Thirty seconds between videos, which the 31 below just exceed.
    mgrCop.setRemoteValue('video_vShopPartDialog_cd', 30);
    const tip = vi.spyOn(mgrTip, 'showMsgTip');
    const dialog = mgrDirector.openDialog(name, { partId: COWBOY_HAT })!;
    await play(host, 0.5);
    // Returns the requests and tips so far, both as running totals. No video is answered, so the
    // part stays unowned and each ask is a new wish for a video.
    const askAgain = () => {
      ask(dialog);
      return [sdk.heard.filter(({ cmd }) => cmd === '/c/openAdv').length, tip.mock.calls.length];
    };
    // The first ask sends a request; the second comes too early and adds a tip instead.
    expect([askAgain(), askAgain()]).toEqual([
      [1, 0],
      [1, 1],
    ]);
    await play(host, 31);
    // After the wait a second request goes out and no further tip is shown.
    expect(askAgain()).toEqual([2, 1]);
    tip.mockRestore();
  },
);

test('nobody goes without a ball, and what only playing brings stays out of reach', async () => {
  const changed = vi.fn();
  app.events.on('MSG_ROLE_PART_CHANGE', changed);
  const shop = await openShop();
  shop.onClickType(RolePartType.circle);
  // The second ball is listed without videos, so it is not a part to be had for one.
  expect(shop._items.datas).toEqual([YELLOW_BALL, 40002]);
  shop.onClickItem(YELLOW_BALL);
  shop.onClickItem(40002);
  // The worn ball stays on when clicked, and the unowned one is refused, so neither click changes
  // anything.
  expect(changed).not.toHaveBeenCalled();
  expect(mgrRole.getRolePart(RolePartType.circle)).toBe(YELLOW_BALL);
  expect(sdk.last('/c/openAdv')).toBeUndefined();
});

test('who has paid gets the goods, if need be from a later edition of the game', async () => {
  const pay = (payId: string, code: number) => sdk.answer('/c/payResult', { payId, code });
  // A failed payment must leave no order behind; the one kept below stems from code 1.
  pay('5', 0);
  pay('5', 1);
  await play(host, 0.1);
  // There is no template 5 yet, so the paid order is kept instead of being lost.
  expect(mgrShop.record.openOrders).toEqual(['5']);
  // The purchase is reported on delivery, not on payment.
  expect(sdk.heard.some(({ data }) => Array.isArray(data) && data[0] === 'buyAction')).toBe(false);

  const goods = {
    5: {
      id: 5,
      name: '钻石',
      items: [
        [1, 30],
        [2, 10, true],
      ],
    },
  };
  // Template 5 has to be known before the start, since kept orders are tried when the record is
  // loaded.
  const quietGet = vi.spyOn(mgrCfg, 'get_from_shop_template_db');
  quietGet.mockImplementation(((id: number) => Reflect.get(goods, id) ?? null) as never);
  await startHeadless(host);
  // Once.
  await startHeadless(host);
  quietGet.mockRestore();
  // 30 and 10 were added to 30 and 110. A second delivery at the second start would give 90 and
  // 130.
  expect([mgrPlayer.getItemAmount(1), mgrPlayer.getItemAmount(2)]).toEqual([60, 120]);
  expect(mgrShop.record.openOrders).toEqual([]);
});

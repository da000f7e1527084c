/*
 * Plays painting stages with simulated fingers and checks what misses, finds, tips, swipes and
 * drags leave behind. Each test calls `open`, which starts a new game, enters the stage at an
 * address and hands back the fingers together with the level. The test then acts, lets game time
 * pass, and reads counters, nodes or spied calls. The spies sit on objects that the tests share,
 * so they are restored after each one.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { lineOf } from '@/level/kit';
import { spotOf } from '@/play/aim';
import { findStage } from '@/play/findStage';
import { Hands } from '@/play/Hands';
import { newGame } from '@/play/newGame';
import { currentScene } from '@/play/openStage';
import { enter } from '@/play/playStage';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrTip } from '@/shell/tips/mgrTip';
import type { PaintingLevel } from './kit/PaintingLevel';
import { panBy, placeShowing } from './kit/panning';

/** Nobody is there in the third painting. */
const WATER = { x: -360, y: 20 };

/**
 * The first 2.6 seconds are spent here, so waits in the tests count from then on. The spread
 * copies own properties only: `tap`, `drag` and the others have to be instance fields of `Hands`,
 * since prototype methods would come out undefined.
 */
async function open(address: string) {
  const game = await newGame();
  await enter(findStage(address), game.nextFrame);
  const hands = new Hands(game.nextFrame, currentScene);
  await hands.wait(2.6);
  const level = currentScene()!._map as PaintingLevel;
  const askForTip = async () => {
    level.sendMsg('GAME_PFINDER_TIP');
    await hands.wait(1);
  };
  return { ...hands, level, askForTip };
}

afterEach(() => vi.restoreAllMocks());

test('every eighth miss is reported; taps beside a cross do not count', async () => {
  const { level, tap, wait } = await open('pfinder:3:0');
  const report = vi.spyOn(mgrSdk, 'statisCommonEvent');
  // Sixteen taps make eight misses: the second of each pair lands on the cross of the first, and
  // the pause keeps one pair from swallowing the next.
  for (let misses = 0; misses < 8; misses++) {
    await tap(WATER);
    await tap(WATER);
    await wait(2);
  }
  expect([level.touchCount, level.progrem]).toEqual([8, 8]);
  expect(report.mock.calls).toEqual([[61002, '3_0']]);
});

test('the hint at the tips lets the player have a first look at the painting', async () => {
  const { level, wait } = await open('pfinder:4:0');
  const { nodeTipAlert } = level.context.gameSceneRef;
  // Active at scale 0, it is there but not to be seen; full size is due by 2.6 + 8.5 = 11.1
  // seconds after entering.
  expect([nodeTipAlert.active, nodeTipAlert.scale]).toEqual([true, 0]);
  await wait(8.5);
  expect(nodeTipAlert.scale).toBe(1);
});

test('a tip brings an open task into view, whose find is no miss and counts once', async () => {
  const { level, tap, askForTip } = await open('pfinder:2:1');
  const [first, second] = level.getTargets();
  await askForTip();
  await tap(first.node);
  await tap(first.node);
  expect([level.touchCount, level.progrem]).toEqual([0, 5]);
  expect([level.nodeDone.active, level.labelTaskDescribe.text]).toEqual([
    true,
    '找到天外来客存在的证据',
  ]);
  // The first task is done by now, so this tip has to turn to the second.
  await askForTip();
  expect(level.nodePicture.x).toBeCloseTo(placeShowing(level.nodePicture, second.node).x);
});

test('who is painted there has a word on top of the cross, and a place that waits is not had for a tap', async () => {
  const { level, tap, wait, askForTip } = await open('pfinder:1:2');
  const [cart] = level.getTargets();
  const donkey = level.find('donkey')!;
  const advice = vi.spyOn(mgrTip, 'showMsgTip');
  // Three taps on one spot are a single miss, hence the 1 below; the tap on the waiting cart makes
  // it 2.
  for (let taps = 0; taps < 3; taps++) await tap(donkey);
  await wait(0.5);
  expect(lineOf(donkey)).toContain('胡萝卜');
  expect([level.touchCount, level.nodePicture.getChildByName('CC_nodeNo')]).toEqual([
    1,
    expect.anything(),
  ]);
  await wait(1.5);
  await askForTip();
  await tap(cart.node);
  await wait(0.5);
  expect([donkey, cart.node].map(lineOf)).toEqual([null, '少个轮子，走不了']);
  expect(advice.mock.calls).toEqual([['请拖动下方的物品！'], ['请拖动下方的物品！']]);
  expect([level.touchCount, level.progrem]).toEqual([2, 5]);
});

test('where a lantern has flown off, nobody answers any more', async () => {
  const { level, drag, tap, wait } = await open('pfinder:3:2');
  const lantern = level.getTargets()[4].node;
  level.nodePicture.position = placeShowing(level.nodePicture, lantern);
  // Read once the picture has moved, or the spot would be out of date, and before the drag, which
  // leaves the lantern inactive.
  const { x, y } = spotOf(lantern, 0.5, 0.5);
  await drag('for_prop13', lantern);
  await wait(1);
  // `tap` counts from the middle of the screen, `spotOf` from a corner: (512, 288) becomes (0, 0).
  await tap({ x: x - 512, y: y - 288 });
  expect([lantern.active, level.touchCount]).toEqual([false, 1]);
  expect(level.nodePicture.getChildByName('CC_nodeNo')).not.toBeNull();
});

test('the painting can be pulled by its frame, too', async () => {
  const { level, touch } = await open('pfinder:1:0');
  const picture = level.nodePicture;
  panBy(picture, { x: 2000, y: 0 });
  // Taken after the push, so that only the 50 pixels of the finger are measured, however far
  // `panBy` went.
  const { x } = picture;
  const finger = await touch({ x: -420, y: 0 });
  await finger.moveBy(-50, 0);
  await finger.lift();
  expect(picture.x).toBeCloseTo(x - 50);
});

test('a second finger on a carried prop changes nothing about its home', async () => {
  const { touch, wait, find } = await open('pfinder:2:2');
  const prop = find('for_prop9');
  const home = prop.position;
  const first = await touch(prop);
  await first.moveBy(0, 150);
  // The prop is 150 pixels above its home now; a home noted anew at this touch would be wrong.
  const second = await touch(prop);
  await second.moveBy(60, 60);
  await second.lift();
  await first.lift();
  await wait(0.5);
  expect(prop.position).toEqual(home);
});

test('a misplaced prop gets an answer, and a tip points at its slot until it has arrived', async () => {
  const { level, drag, wait, askForTip } = await open('pfinder:2:2');
  const said = vi.spyOn(mgrTip, 'showMsgTip');
  const arrows = () => level.nodeDifficultyItems.children.map((slot) => slot.find('arrow')!.active);
  await drag('for_prop9', { x: 250, y: -230 });
  await wait(0.5);
  // A drop this low gets no answer; the one in the middle of the screen does.
  expect(said).not.toHaveBeenCalled();
  await drag('for_prop9', { x: 0, y: 0 });
  expect(said).toHaveBeenLastCalledWith('没放对地方');
  await askForTip();
  expect(arrows()).toEqual([true, false, false, false, false]);
  await drag('for_prop9', 'prop9');
  expect(arrows()).not.toContain(true);
});

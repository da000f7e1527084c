/*
 * Plays the spot-the-difference scenes with simulated touches and checks what a player would see.
 * Most tests open a scene by name, act through the hands they get back, and then read lit slots,
 * counted taps or labels. A scene holds two pictures, and acting on a thing in one often changes
 * its twin in the other. To tell what still differs, all that each picture draws is turned into
 * text and compared with the other's. Waits between the steps matter: they let animations, crosses
 * and dialogs run their course.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { Label, type Node, Skeleton, Sprite } from '@/engine';
import { StageType } from '@/framework';
import { isSpeaking } from '@/level/kit';
import { findStage } from '@/play/findStage';
import { Hands } from '@/play/Hands';
import { newGame } from '@/play/newGame';
import { currentScene, openDialogs } from '@/play/openStage';
import { enter } from '@/play/playStage';
import { mgrStage } from '@/player/progress/mgrStage';
import { mgrStageDFinder } from '@/player/progress/mgrStageDFinder';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCop } from '@/shell/tables/mgrCop';
import type { DifferencesLevel } from './kit';

const shownLevel = () => currentScene()!._map as DifferencesLevel;

async function open(name: string) {
  const game = await newGame();
  await enter(findStage(name), game.nextFrame);
  // Taken once, on entering. After a restart the level has to be asked for again with
  // shownLevel().
  const level = shownLevel();
  const hands = new Hands(game.nextFrame, currentScene);
  // Drags by a distance, where `drag` goes from one thing to another.
  const pull = async (target: string, x: number, y: number) => {
    const finger = await hands.touch(target);
    await finger.moveBy(x, y);
    await finger.lift();
  };
  // Read from the lights themselves: a slot counts when its first child is shown.
  const finds = () => level.nodeProgrem.children.filter((slot) => slot.children[0].active).length;
  // The advice to start over (重来) is how a scene tells that it has been spoilt.
  const regrets = () =>
    level.getComponentsInChildren(Label).some(({ text }) => text.includes('重来'));
  return { ...hands, level, pull, finds, regrets };
}

/**
 * Judges the node alone. A mirrored one, with a negative scaleX, is still seen.
 */
const isSeen = (node: Node) => node.active && node.opacity > 0 && node.scaleX !== 0;

/** All that is drawn from here down, each under the name of the thing that it belongs to. */
function drawn(node: Node, picture: Node, owner = ''): { owner: string; look: string }[] {
  // Ends the whole branch, so a hidden parent hides its children, whatever their own state.
  if (!isSeen(node)) return [];
  // A node without the prefix passes on the owner from above: a sprite deep inside CC_nodeBox1 is
  // listed under nodeBox1.
  const own = node.name.startsWith('CC_') ? node.name.slice(3) : owner;
  const figure = node.getComponent(Skeleton);
  // The time of an animation counts to a tenth of a second, so twins that play the same one out of
  // step are told apart. A node with neither figure nor sprite adds only its children.
  const shows = figure
    ? [figure.path, figure.skin, figure.currentAnimation, figure.getTime().toFixed(1)]
    : node.getComponent(Sprite)?.path;
  // Measured from its own picture, or else every pair would differ by the distance between the
  // two.
  const { x, y } = picture.convertToNodeSpaceAR(node.worldPosition);
  // Numbers are rounded to whole ones below, so the scale is stretched first: 1 becomes 20 and
  // 1.05 becomes 21, which keeps steps of a twentieth.
  const numbers = [x, y, node.worldAngle, node.scaleX * 20, node.opacity];
  // The small shift keeps twins together when a value lies on a half: 10.4999999 and 10.5000001
  // would round to 10 and 11, but with 0.0137 added both give 11.
  const look = [shows, ...numbers.map((value) => Math.round(value + 0.0137))].join();
  const below = node.children.flatMap((child) => drawn(child, picture, own));
  return shows ? [{ owner: own, look }, ...below] : below;
}

/** What one picture shows and the other doesn't, by the names without their numbers. */
function differences(level: DifferencesLevel): string[] {
  const [left, right] = level.pair('nodeCanvas#').both.map((it) => drawn(it, it));
  // Compares looks and not owners, so a thing has a twin if anything in the other picture looks
  // the same in the same place.
  const only = (one: typeof left, other: typeof left) =>
    one.filter(({ look }) => !other.some((twin) => twin.look === look));
  // Both directions are needed: what is missing on the left turns up only among the things on the
  // right.
  const owners = [...only(left, right), ...only(right, left)].map(({ owner }) => owner);
  // nodeTree2_1 becomes Tree, and nodeBox1 and nodeBox2 both become Box, listed once. Sorting
  // makes the result independent of the drawing order.
  return [...new Set(owners.map((name) => name.replace(/^node|[\d_]+$/g, '')))].sort();
}

afterEach(() => vi.restoreAllMocks());

// Each row gives the scene, the names that differ, in sorted order and joined by spaces, and the
// decoys to tap first.
test.each([
  ['map2001', 'Box Boy Yun', ['nodeTree2_1', 'nodeCao1']],
  ['map2002', 'Star', ['nodeHu2']],
  ['map2003', 'Book Box', []],
  ['map2004', 'Rain', ['nodeSnake1', 'nodePuTao2']],
  ['map2005', 'Hua', ['nodePaint2', 'nodeBall1']],
  ['map2006', 'Prop', ['nodeWheelTriggerBox2']],
  ['map2007', '', []],
  ['map2008', 'Prop Tea', ['nodeChe2', 'nodeDaQiTong1', 'nodePaiZi2']],
])(
  'in %s only "%s" differs, also while decoys act; a wrong tap finds nothing',
  async (name, counted, decoys) => {
    const { level, tap, wait, finds } = await open(name);
    for (const decoy of decoys) await tap(`CC_${decoy}`);
    // Twenty looks, 0.65 s apart, cover 13 s, so that twins which drift apart only now and then
    // are caught too.
    for (let looks = 0; looks < 20; looks++) {
      await wait(0.65);
      expect(differences(level).join(' ')).toBe(counted);
    }
    // The decoys were tapped, yet none of those taps may count.
    expect(level.touchCount).toBe(0);
    for (const x of [-480, 32]) {
      await tap({ x, y: -10 });
      await wait(1.3);
    }
    expect([finds(), level.touchCount]).toEqual([0, 2]);
  },
);

test('a cloud that has blown out of the picture comes back on the other side', async () => {
  const { level, wait } = await open('map2001');
  const clouds = level.pair('nodeYun1', 'nodeYun3');
  const ways: number[] = [];
  for (let looks = 0; looks < 25; looks++) {
    // Keeps the number from before the wait, to compare with where the cloud is a second later.
    const { x } = clouds.left;
    await wait(1);
    ways.push(Math.sign(clouds.left.x - x));
  }
  // It drifts to the right, so a step to the left can only be the jump back to the other side. In
  // 25 s there is exactly one.
  expect(ways.filter((way) => way < 0)).toHaveLength(1);
});

test('from the hub: the scene is announced, slots light from the last, and the win opens the next', async () => {
  const game = await newGame();
  const { tap, wait, until, sees, find } = new Hands(game.nextFrame, () => undefined);
  mgrCop.setRemoteValue('video_vHubScene_dfinder_stage_ratio', 100);
  vi.spyOn(mgrStage, 'isStageTypeUnlocked').mockReturnValue(true);
  mgrDirector.enterScene('vHubScene');
  await wait(3);
  // Clears away what the hub has opened by itself, because the first open dialog is taken below
  // for the one with the stages.
  for (const dialog of openDialogs()) dialog.closeDialog(true);
  await tap('CC_buttonStageDFinder');
  await wait(1.5);
  const cells = openDialogs()[0].getComponentsInChildren(Sprite);
  await tap(cells.find(({ path }) => path.endsWith('music'))!.node);
  await until(() => sees('CC_labelContent'));
  expect(find('CC_labelContent').getComponent(Label)!.text).toBe('找到 4 处不同');
  expect([shownLevel().context.stageType, sees('CC_nodeTouchJump')]).toEqual([
    StageType.dfinder,
    false,
  ]);
  // The tip goes by itself after 1.8 s. Before that, a tap would put it away.
  await wait(2.2);
  await tap('CC_nodeBook2');
  const lit = shownLevel().nodeProgrem.children.map((slot) => slot.children[0].active);
  expect(lit).toEqual([false, false, false, true]);
  for (const box of ['1_1', '3_2', '4_1']) await tap(`CC_nodeBox${box}`);
  // The pass is not yet recorded with the last find itself, but follows a moment later.
  expect(mgrStageDFinder.getStageInfo(3).bPass).toBeFalsy();
  await until(() => mgrStageDFinder.getStageInfo(3).bPass, 'the win', 0.6);
});

// Seven rounds count once each, as the second tap of a round falls on the cross of the first. The
// drag adds nothing, the find on nodeBox1 is the eighth, and its twin nodeBox2 is no new one.
test('every eighth tap is reported: finds count; second finds, drags and taps beside a cross do not', async () => {
  const { level, tap, wait, pull, finds } = await open('map2001');
  const report = vi.spyOn(mgrSdk, 'statisCommonEvent');
  for (let taps = 0; taps < 7; taps++) {
    await tap({ x: -400, y: -220 });
    await tap({ x: -400, y: -220 });
    await wait(1.2);
  }
  await pull('CC_nodeBox1', 30, 0);
  expect([finds(), report.mock.calls]).toEqual([0, []]);
  await tap('CC_nodeBox1');
  await tap('CC_nodeBox2');
  expect([finds(), level.touchCount, report.mock.calls]).toEqual([1, 8, [[61001, '1']]]);
});

test('a second tap on what has been found is no wrong one: its rings pulse', async () => {
  const { level, tap, wait, findAll } = await open('map2002');
  await tap('CC_nodeStar1');
  // Lets the rings come to rest, so that the scale read next is their normal one.
  await wait(1);
  const rings = findAll('ring');
  const { scale } = rings[0];
  await tap('CC_nodeStar2');
  await wait(0.1);
  expect(rings.map((ring) => ring.scale > scale)).toEqual([true, true]);
  expect([level.touchCount, findAll('CC_nodeNo')]).toEqual([1, []]);
});

test('who has spoilt a difference begins anew with nothing found', async () => {
  const { tap, pull, wait } = await open('map2002');
  await tap('CC_nodeStar1');
  await pull('CC_nodeProp1', 0, 40);
  await wait(1);
  await tap('CC_buttonRestart');
  await wait(5);
  // Asks for the level anew, since the one from before the restart would still show the old state.
  const lit = shownLevel().nodeProgrem.children.filter((slot) => slot.children[0].active);
  expect([lit, shownLevel().touchCount]).toEqual([[], 0]);
});

test('2001: a hidden boy is neither found nor a wrong tap', async () => {
  const { level, tap, until, find } = await open('map2001');
  await until(() => find('CC_nodeBoy1').angle === 0);
  await tap('CC_nodeBoy2');
  // Finds count as touches too, so zero rules out both a find and a wrong tap.
  expect(level.touchCount).toBe(0);
});

test('2003: who is accused without proof denies it in both pictures, and it is a wrong tap', async () => {
  const { level, tap, wait, finds } = await open('map2003');
  await tap('CC_nodeSinger3_2');
  await wait(0.3);
  const singers = level.pair('nodeSinger3_#').both;
  expect(singers.map(isSpeaking)).toEqual([true, true]);
  expect([finds(), level.touchCount, differences(level)]).toEqual([0, 1, ['Book', 'Box']]);
});

describe('2002', () => {
  test('a hoe that is pulled in vain shakes in both pictures alike', async () => {
    const { pull, wait, find } = await open('map2002');
    await pull('CC_nodeChuTou2', 0, 40);
    // Looks in the middle of the shaking, when the lean is not zero.
    await wait(0.05);
    const [left, right] = [1, 2].map((n) => find(`CC_nodeChuTou${n}`).lean);
    expect(left).not.toBe(0);
    expect(right).toBe(left);
  });

  test('the box waits for the can, and bears a small fall', async () => {
    const { level, tap, drag, pull, wait, find, finds } = await open('map2002');
    const can = find('CC_nodeHu1').position;
    await pull('CC_nodeHu2', 0, 200);
    await tap('CC_nodeBox1');
    await wait(0.4);
    // The can is back in its place, and the tap on the box was the one that counted.
    expect([find('CC_nodeHu1').position, level.touchCount]).toEqual([can, 1]);
    await drag('CC_nodeHu1', 'CC_nodeBoy1');
    await tap('CC_nodeProp1');
    // Lifted by 100 and dropped, the box stays whole. Carried 400 aside and 150 up, it breaks in
    // one picture only, which adds two differences.
    await pull('CC_nodeBox2', 0, 100);
    await wait(1.5);
    expect([finds(), differences(level)]).toEqual([0, ['Star']]);
    await pull('CC_nodeBox1', 400, 150);
    await wait(5);
    expect(differences(level)).toEqual(['BoxProp', 'Prop', 'Star']);
    expect(find('CC_nodeBoxProp1').x).toBeLessThan(220);
  });

  test('a plant that is pulled is gone', async () => {
    const { drag, pull, wait, sees, regrets } = await open('map2002');
    await pull('CC_nodeProp2', 0, 40);
    await drag('CC_nodeHu1', 'CC_nodeBoy1');
    await wait(1);
    expect([sees('CC_nodeProp1'), sees('CC_nodeSha1'), regrets()]).toEqual([false, false, true]);
  });
});

describe('2004', () => {
  test('strokes add up, rain spares cold wood, and the fire that it misses still burns the hive', async () => {
    const { level, touch, drag, pull, tap, wait, sees, finds } = await open('map2004');
    // One touch with several moves. The first call rubs 30 + 4 × 60 = 270 pixels and lights
    // nothing; 30 more in a new touch are enough, so the distance is kept between touches.
    const strokes = async (...ways: number[]) => {
      const finger = await touch('CC_nodeFireRoot2_1');
      for (const way of ways) await finger.moveBy(way, 0, 0.1);
      await finger.lift();
    };
    await pull('CC_nodeYun2_1', 90, 0);
    await strokes(-30, 60, -60, 60, -60);
    await tap('CC_nodeFireRoot1_1');
    await wait(2);
    expect([sees('fire'), sees('kill'), finds()]).toEqual([false, false, 0]);
    await strokes(-30);
    await wait(1);
    await drag('CC_nodeFireRoot1_1', 'CC_nodeFW1_1');
    await tap('CC_nodeFW2_1');
    await wait(2.5);
    expect([finds(), differences(level)]).toEqual([0, ['FW', 'FireRoot', 'Rain']]);
  });

  test('the rain counts as its cloud, wherever that has been dragged', async () => {
    const { level, pull, tap, find, finds } = await open('map2004');
    await pull('CC_nodeYun1_1', 90, 0);
    // Read after the drag, so the taps follow the cloud to its new place. They land 90 pixels
    // below it, in the rain, and the second one hits what is already found.
    const { x, y } = find('CC_nodeYun2_1').worldPosition;
    const picture = level.worldPosition;
    for (let taps = 0; taps < 2; taps++) await tap({ x: x - picture.x, y: y - picture.y - 90 });
    expect([finds(), level.touchCount]).toEqual([1, 1]);
  });

  test('a hive that is poked too early stings both boys', async () => {
    const { level, tap, wait, findAll, finds, regrets } = await open('map2004');
    await tap('CC_nodeFW1_1');
    await wait(3.5);
    await tap('CC_nodeBoy1');
    expect([findAll('stung').length, finds(), regrets()]).toEqual([2, 0, true]);
    // The stings are alike on both sides, so they make no new difference.
    expect(differences(level)).toEqual(['Rain']);
  });
});

test('what is said in a picture stays between its sides', async () => {
  const { level, tap, wait, findAll } = await open('map2004');
  await tap('CC_nodeFireRoot2_1');
  await wait(0.6);
  const pictures = level.pair('nodeCanvas#').both.map((it) => it.getOwnBoxToWorld());
  const bubbles = findAll('speech').map((it) => it.find('bubble')!.getOwnBoxToWorld());
  // Without this an empty list would pass, as the loop would check nothing.
  expect(bubbles).toHaveLength(2);
  for (const [side, { xMin, xMax }] of bubbles.entries()) {
    expect([xMin > pictures[side].xMin, xMax < pictures[side].xMax]).toEqual([true, true]);
  }
});

describe('2005', () => {
  test('the painting moves only once it is found, and an early bucket is spent', async () => {
    const { level, tap, drag, wait, find, finds, regrets } = await open('map2005');
    const leaning = find('CC_nodeHua2').position;
    await drag('CC_nodeHua1', 'CC_nodeHuaKuang1');
    await tap('CC_nodeShuiTong2');
    await wait(1.5);
    // The painting has not moved, but the bucket is used up: tapping it again later, with the
    // painting hung, changes nothing.
    expect([find('CC_nodeHua2').position, regrets()]).toEqual([leaning, true]);
    await tap('CC_nodeHua1');
    await drag('CC_nodeHua1', 'CC_nodeHuaKuang1');
    await wait(0.5);
    await tap('CC_nodeShuiTong2');
    await wait(1.5);
    expect([finds(), differences(level)]).toEqual([1, ['Boy', 'Eye', 'Hua']]);
  });

  test('the bucket on his head belongs to the boy; the one that is left counts', async () => {
    const { tap, drag, wait, find, finds } = await open('map2005');
    await tap('CC_nodeHua1');
    await drag('CC_nodeHua1', 'CC_nodeHuaKuang1');
    await tap('CC_nodeShuiTong1');
    await tap('CC_nodeShuiTong2');
    await wait(1.2);
    // Looks for the ring below the named thing, which shows what a find was credited to.
    const isMarked = (name: string) => !!find(name).find('ring');
    for (let taps = 0; taps < 2; taps++) await tap('CC_nodeShuiTong1');
    expect([finds(), isMarked('CC_nodeBoy1'), isMarked('CC_nodeShuiTong2')]).toEqual([
      2,
      true,
      false,
    ]);
    // The gap itself can't be found by a tap here, though the bucket's find puts a ring on it
    // afterwards.
    await tap('CC_nodeGap1');
    expect(finds()).toBe(2);
    await tap('CC_nodeShuiTong2');
    expect([finds(), isMarked('CC_nodeGap1')]).toEqual([3, true]);
  });
});

describe('2006', () => {
  test('honest spins give keys, even after a push; crates hold the same; the trap jams all', async () => {
    const { level, tap, drag, pull, wait, until, sees, findAll, regrets } = await open('map2006');
    await pull('CC_nodeWheelTriggerBox2', -150, 0);
    const unlock = async (crate: number) => {
      await tap('CC_nodeWheelTriggerBox1');
      await until(() => sees('key'));
      // Gives the key time to settle before it is picked up.
      await wait(0.6);
      await drag(findAll('key')[1], `CC_nodeBox2_${crate}`);
      await wait(2.2);
    };
    await unlock(3);
    // One content in each picture, and no difference between them.
    expect([findAll('content').length, differences(level)]).toEqual([2, ['Prop']]);
    await unlock(1);
    expect(regrets()).toBe(true);
    await tap('CC_nodeWheelTriggerBox1');
    await wait(6);
    expect([sees('key'), differences(level)]).toEqual([false, ['Prop']]);
  });

  test('a question mark that is dropped in too early locks the wheel', async () => {
    const { tap, drag, wait, find, sees, regrets } = await open('map2006');
    await drag('CC_nodeWheelItemGift2', 'CC_nodeWheelTriggerBox2');
    await tap('CC_nodeWheelTriggerBox2');
    await wait(2);
    expect([find('CC_nodeWheel1').angle, sees('CC_nodeCha1'), regrets()]).toEqual([0, true, true]);
  });
});

test('2007: only a card that differs and lies open counts, and then stays open', async () => {
  const { tap, wait, findAll, finds } = await open('map2007');
  for (const card of ['card0', 'card1', 'card1', 'card4']) await tap(card);
  // So far card4 has only been turned up, which is no find. The tap on it while it lies open is.
  await wait(0.7);
  await tap('card0');
  expect(finds()).toBe(0);
  await tap('card4');
  await wait(3);
  await tap('card4');
  // Two faces are one card in both pictures; the third tap on it neither counts again nor closes
  // it.
  expect([finds(), findAll('face').length]).toEqual([1, 2]);
});

describe('2008', () => {
  test('a plain drink is drunk; shaken ones no longer differ, and drive both cars away', async () => {
    const { level, tap, drag, rub, wait, find, sees, finds, regrets } = await open('map2008');
    await drag('CC_nodeTea1_4', 'CC_nodeRect1_1');
    await wait(2.2);
    expect([sees('CC_nodeTea2_4'), differences(level)]).toEqual([false, ['Prop', 'Tea']]);
    await rub('CC_nodeTea1_1');
    await wait(0.6);
    await tap('CC_nodeTea2_1');
    // Shaken in one picture, the drink has changed in both, so tapping it is no find.
    expect([finds(), regrets()]).toEqual([0, false]);
    await drag('CC_nodeTea2_1', 'CC_nodeRect2_2');
    await wait(2);
    expect([find('CC_nodeChe1').x, find('CC_nodeChe2').x, regrets()]).toEqual([559, 559, true]);
  });

  test('taps that come fast leave the car at its stop, and the hat counts no cross', async () => {
    const { level, tap, pull, wait, find, sees } = await open('map2008');
    for (let taps = 0; taps < 12; taps++) {
      await tap({ x: -400, y: -10 });
      await wait(0.2);
    }
    await wait(2);
    // How many of the fast taps count depends on the crosses still showing, so the number is noted
    // here and only compared with itself.
    const counted = level.touchCount;
    await tap('CC_nodeMaozi1');
    await pull('CC_nodeMaozi2', 0, 60);
    await wait(1);
    expect([find('CC_nodeChe2').x, sees('CC_nodeMaozi1'), level.touchCount]).toEqual([
      -41,
      false,
      counted,
    ]);
  });
});

import { afterEach, describe, expect, test, vi } from 'vitest';
import { DialogBase, MsgHandler } from '@/framework';
import { TIP_VIDEO } from '@/level/dialogs/vGameTipDialog';
import { Hands } from '@/play/Hands';
import { newGame } from '@/play/newGame';
import { currentScene } from '@/play/openStage';
import { mgrStagePuzzle } from '@/player/progress/mgrStagePuzzle';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrDebug } from '@/shell/debug/mgrDebug';
import { mgrDirector } from '@/shell/director/mgrDirector';
import type { vGamePuzzleTipDialog } from './dialogs/vGamePuzzleTipDialog';
import { ITEM } from './items';
import { Packer } from './Packer';
import { solutionOf } from './puzzleData';
import type { vGamePuzzleScene } from './scene/vGamePuzzleScene';
import { GRID_STATE } from './table/vGrid';

async function enter(stageId?: number) {
  const game = await newGame();
  mgrDirector.enterScene('vGamePuzzleScene', { stageId });
  await game.pass(0.8);
  const scene = currentScene() as unknown as vGamePuzzleScene;
  const hands = new Hands(game.nextFrame, currentScene);
  const packer = new Packer(hands, scene);
  const { board, tray } = scene.table;
  const cellsIn = (state: number) =>
    board.mapGridArr.filter((it) => it.getState() === state).length;
  const looseIds = () => packer.pieces.flatMap((piece) => (piece.isPlaced ? [] : piece.itemId));
  return { ...game, scene, hands, packer, board, tray, cellsIn, looseIds };
}

const openDialogs = () => Object.keys(DialogBase.CUR_VIEWS);

afterEach(() => {
  vi.restoreAllMocks();
  mgrDebug.tempMapGridData = undefined;
});

test('in every stage all pieces begin in the tray, and none lies on another', async () => {
  await newGame();
  for (let stageId = 1; stageId <= mgrStagePuzzle.getCurMaxStageId(); stageId++) {
    const { tray } = await enter(stageId);
    for (const piece of tray.texGridDataArr) {
      const what = `piece ${piece.itemId} of stage ${stageId}`;
      expect(tray.cellsInside(piece), what).toBe(piece.texGridArr.length);
      expect(tray.othersThan(piece).filter((it) => piece.overlapWith(it)).length, what).toBe(0);
    }
  }
});

describe('handling', () => {
  test('a piece shows where it will land, snaps there, and frees its cells when lifted', async () => {
    const { hands, packer, cellsIn } = await enter();
    const camera = packer.loose(ITEM.camera);
    const [grip, from] = [packer.gripOf(camera), hands.pointOf(camera.texGridNode)];
    const goal = hands.pointOf(packer.middleOn(camera, [2, 2]));
    const finger = await hands.touch(grip);
    await finger.moveBy(goal.x - from.x - 62, goal.y - from.y);
    expect(cellsIn(GRID_STATE.MAP_PRE_FILL)).toBe(0);
    await finger.moveBy(42, 20);
    expect(cellsIn(GRID_STATE.MAP_PRE_FILL)).toBe(4);
    await finger.lift();
    await packer.settle();
    expect(hands.pointOf(camera.texGridNode).x).toBeCloseTo(goal.x);
    expect(hands.pointOf(camera.texGridNode).y).toBeCloseTo(goal.y);
    expect(cellsIn(GRID_STATE.MAP_FILL)).toBe(4);

    await (await hands.touch(packer.gripOf(camera))).moveBy(0, 150);
    expect([cellsIn(GRID_STATE.NORMAL), camera.isPlaced]).toEqual([6, false]);
  });

  test('a piece stays where it is dropped in the tray, and returns there from where it does not fit', async () => {
    const { packer } = await enter(1);
    const bottle = packer.loose(ITEM.bottle);
    await packer.carry(bottle, { x: 400, y: 60 });
    const home = bottle.texGridNode.position;
    expect(home).not.toEqual({ x: 100, y: -100 });
    await packer.pack({ itemId: ITEM.camera, anchor: [2, 2], angle: 0 });
    await packer.carry(bottle, packer.middleOn(bottle, [3, 2]));
    expect([bottle.isPlaced, bottle.texGridNode.position]).toEqual([false, home]);
  });

  test.each([
    [1, 0],
    [2, -270],
  ])('three quick taps in stage %i turn a piece by %i degrees', async (stageId, angle) => {
    const { packer } = await enter(stageId);
    await packer.spin(ITEM.bottle, 3);
    expect(packer.loose(ITEM.bottle)._curAngle).toBe(angle);
  });

  test('after a turn the same spot means the turned piece for a moment only', async () => {
    const { packer, hands, scene } = await enter(2);
    const [bottle, other] = [packer.loose(ITEM.bottle), packer.pieces[0]];
    const spot = packer.gripOf(bottle);
    await hands.tap(spot);
    await hands.wait(1);
    const { worldPosition } = other.texGridNode;
    other.texGridNode.worldPosition = scene.convertToWorldSpaceAR(spot);
    bottle.texGridNode.worldPosition = worldPosition;
    await hands.tap(spot);
    expect([bottle._curAngle, other._curAngle]).toEqual([-90, -90]);
  });

  test('a small piece slips out from under a large one that is dropped on it', async () => {
    const { packer, scene } = await enter(1);
    const [camera, bottle] = [packer.loose(ITEM.camera), packer.loose(ITEM.bottle)];
    const place = bottle.texGridNode.worldPosition;
    await packer.carry(camera, scene.convertToNodeSpaceAR(place));
    expect(camera.texGridNode.worldPosition.x).toBeCloseTo(place.x);
    expect(camera.overlapWith(bottle)).toBe(0);
  });

  test('a second finger takes nothing from the first', async () => {
    const { hands, packer } = await enter(1);
    const [camera, bottle] = [packer.loose(ITEM.camera), packer.loose(ITEM.bottle)];
    const first = await hands.touch(packer.gripOf(camera));
    await hands.drag(packer.gripOf(bottle), { x: 0, y: 0 });
    await first.moveBy(40, 0);
    expect([camera.texGridNode.x, bottle.texGridNode.x].map(Math.round)).toEqual([-60, 100]);
  });

  test("an editor's boards stand in for the whole file", async () => {
    mgrDebug.tempMapGridData = { 2: [[1]] };
    expect((await enter(1)).board.mapGridArr).toHaveLength(0);
  });
});

describe('rules', () => {
  test('a note that lies mostly on the shop buys something, though it touches another note', async () => {
    const { packer, hands, scene, looseIds } = await enter(22);
    const shop = scene.convertToNodeSpaceAR(hands.pointOf(packer.loose(ITEM.shop).texGridNode));
    await packer.carry(packer.loose(ITEM.note), { x: shop.x + 25, y: shop.y + 20 });
    expect(looseIds().filter((id) => id === ITEM.note)).toHaveLength(4);
    expect(looseIds()).toContain(ITEM.giftBox);
  });

  test('a gift that is refused goes back to its place', async () => {
    const { packer } = await enter(22);
    await packer.use(ITEM.note, ITEM.shop);
    const home = packer.loose(ITEM.giftBox).texGridNode.position;
    await packer.use(ITEM.giftBox, ITEM.sulkingFlower);
    expect(packer.loose(ITEM.giftBox).texGridNode.position).toEqual(home);
  });

  test.each([
    ['the wrong food', 3, ITEM.burger, ITEM.quibbet, '我不饿，我好渴！'],
    ['the wrong way round', 4, ITEM.pumpkin, ITEM.knife, '不对，反了！'],
    ['a step too early', 8, ITEM.screw, ITEM.openBox, '我还没装满呢'],
  ])('%s gets an answer, and the piece goes back', async (_, stageId, itemId, otherId, line) => {
    const { packer, scene } = await enter(stageId);
    const speak = vi.spyOn(scene.table, 'speak');
    const { texGridNode: node } = packer.loose(itemId);
    const home = node.position;
    await packer.use(itemId, otherId);
    expect(speak.mock.calls.map(([who, said]) => [who.itemId, said])).toEqual([[otherId, line]]);
    expect(node.position).toEqual(home);
  });

  test.each([
    ['ice on the stove', 9, [[ITEM.ice, ITEM.stove]], ITEM.water],
    [
      'the screwdriver on the full box',
      8,
      [
        [ITEM.robot, ITEM.openBox],
        [ITEM.screwdriver, ITEM.fullBox],
      ],
      ITEM.shutBox,
    ],
  ])('%s does the trick too', async (_, stageId, drops, made) => {
    const { packer, looseIds } = await enter(stageId);
    for (const [itemId, otherId] of drops) await packer.use(itemId, otherId);
    expect(looseIds()).toContain(made);
  });

  test('the robot is taken when it is set into the opening without touching the box', async () => {
    const { packer, scene, looseIds } = await enter(8);
    const { x, y } = scene.convertToNodeSpaceAR(
      packer.loose(ITEM.openBox).texGridNode.worldPosition,
    );
    await packer.carry(packer.loose(ITEM.robot), { x, y: y + 36 });
    expect(looseIds()).toContain(ITEM.fullBox);
  });

  const { note, wad, shop, giftBox, sulkingFlower } = ITEM;
  const buyBox: [number, number] = [note, shop];
  test.each([
    ['a third box', [buyBox, buyBox, buyBox], [giftBox, giftBox, sulkingFlower]],
    [
      'a purse full of money',
      [
        [note, note],
        [note, note],
        [wad, wad],
      ],
      [sulkingFlower],
    ],
  ])('%s leaves no way to win: she tells, and not before', async (_, drops, speakers) => {
    const { packer, scene } = await enter(22);
    const speak = vi.spyOn(scene.table, 'speak');
    for (const [itemId, otherId] of drops) await packer.use(itemId, otherId);
    expect(speak.mock.calls.map(([who]) => who.itemId)).toEqual(speakers);
  });

  test('a stove that is packed beside the ice melts it and keeps its place', async () => {
    const { packer, looseIds, cellsIn } = await enter(9);
    await packer.pack({ itemId: ITEM.ice, anchor: [3, 1], angle: 0 });
    await packer.pack({ itemId: ITEM.stove, anchor: [1, 1], angle: 0 });
    expect(
      looseIds().filter((id) => [ITEM.ice, ITEM.water, ITEM.stove].some((it) => it === id)),
    ).toEqual([ITEM.water]);
    expect(cellsIn(GRID_STATE.MAP_FILL)).toBe(4);
  });

  test('Quibbet and a bee fight, and both are thrown out of the suitcase', async () => {
    const { packer, scene, looseIds, cellsIn } = await enter(11);
    await packer.pack({ itemId: ITEM.bee, anchor: [2, 0], angle: 0 });
    await packer.pack({ itemId: ITEM.quibbet, anchor: [0, 0], angle: 0 });
    expect(looseIds().sort()).toEqual([ITEM.bee, ITEM.bigBee, ITEM.bruisedQuibbet]);
    expect([cellsIn(GRID_STATE.MAP_FILL), scene.nodeSmoke.scale]).toEqual([0, 1.2]);
    expect(scene.nodeSmoke.active).toBe(false);
  });

  test('the flower leaves when she is packed apart from Quibbet, also as the last piece', async () => {
    const { packer, scene, looseIds } = await enter(19);
    scene.table.removeAll(looseIds().filter((id) => id !== ITEM.quibbet && id !== ITEM.flower));
    await packer.pack({ itemId: ITEM.quibbet, anchor: [1, 1], angle: 0 });
    await packer.pack({ itemId: ITEM.flower, anchor: [6, 1], angle: 0 });
    expect([scene.bGameEnd, looseIds()]).toEqual([false, [ITEM.flower]]);
    await packer.pack({ itemId: ITEM.flower, anchor: [3, 1], angle: 0 });
    expect(scene.bGameEnd).toBe(true);
  });

  test('five turns make her dizzy only within three seconds', async () => {
    const { packer, pass, looseIds } = await enter(23);
    await packer.spin(ITEM.sleeplessFlower, 4);
    await pass(2);
    await packer.spin(ITEM.sleeplessFlower, 4);
    expect(looseIds()).toContain(ITEM.sleeplessFlower);
    await packer.spin(ITEM.sleeplessFlower, 1);
    expect(
      looseIds().filter((id) => id === ITEM.sleeplessFlower || id === ITEM.sleepingFlower),
    ).toEqual([ITEM.sleepingFlower]);
  });
});

describe('dialogs', () => {
  test.each([
    [1, true],
    [27, false],
  ])('after stage %i there is a way on: %s', async (stageId, bWayOn) => {
    const { scene, hands, pass, looseIds } = await enter(stageId);
    scene.table.removeAll(looseIds());
    scene.checkEnd();
    await pass(2);
    expect(mgrStagePuzzle.getStageInfo(stageId).bPass).toBe(true);
    expect(hands.sees('CC_buttonGoOn')).toBe(bWayOn);
    await hands.tap(bWayOn ? 'CC_buttonGoOn' : 'CC_buttonHome');
    await pass(2);
    const next = bWayOn
      ? { __viewName: 'vGamePuzzleScene', stageId: 2 }
      : { __viewName: 'vHubScene' };
    expect(currentScene()!.context).toMatchObject(next);
  });

  test('a tip that was paid for shows the solution again at once, and leads past the stage', async () => {
    const { hands, packer, scene, pass, host } = await enter(2);
    const bus = new MsgHandler();
    vi.spyOn(mgrAd, 'preCheckAdNoCd').mockImplementation((id) => id.startsWith('video'));
    const video = vi.spyOn(mgrAd, 'triggerAdEvent').mockImplementation((adEventId) => {
      bus.sendMsg('MSG_AD_EVENT_SUCCESSD', { adEventId, userData: { adEventId, serialNumber: 0 } });
      return true;
    });
    const tapAndWait = (name: string, within = scene.name) =>
      hands.tap(hands.find(within).find(name)!).then(() => pass(1));
    const TIP = 'vGamePuzzleTipDialog';

    await packer.pack(solutionOf(scene.stage)[2]);
    await tapAndWait('CC_buttonTip');
    expect(host.complaints).toEqual(['已填充物品 [4]', '物品位置 [[2,1]]', '物品旋转 [-90]']);
    await tapAndWait('CC_buttonTip', TIP);
    await tapAndWait('CC_buttonClose', TIP);
    expect(openDialogs()).toEqual([]);
    await tapAndWait('CC_buttonTip');
    const { nodeMap, nodeTip } = hands.find(TIP) as vGamePuzzleTipDialog;
    expect(nodeTip.active).toBe(true);
    expect(nodeMap.children.filter(({ name }) => name.startsWith('piece'))).toHaveLength(3);
    expect(video.mock.calls.filter(([id]) => id === TIP_VIDEO)).toHaveLength(1);

    await tapAndWait('CC_buttonNextStage', TIP);
    expect(mgrStagePuzzle.getStageInfo(2).bPass).toBe(true);
    expect(currentScene()!.context).toMatchObject({ __viewName: 'vGamePuzzleScene', stageId: 3 });
  });
});

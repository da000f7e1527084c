import { beforeEach, expect, test, vi } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { app, Node, RigidBody, Sprite, screenBoxOf } from '@/engine';
import { loadView, RolePartType } from '@/framework';
import type { vGameTipDialog } from '@/level/dialogs/vGameTipDialog';
import { cutScene, lineOf, Speech, say } from '@/level/kit';
import { Bubble } from '@/level/kit/speech/Bubble';
import { wordsOf } from '@/level/kit/speech/Line';
import { Hands } from '@/play/Hands';
import { currentScene, openDialogs } from '@/play/openStage';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { mgrRole } from '@/player/outfit/mgrRole';
import { mgrStageLine } from '@/player/progress/mgrStageLine';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCop } from '@/shell/tables/mgrCop';
import type { vGameLineSucDialog } from '../dialogs/vGameLineSucDialog';
import type { CoupleLevel } from '../kit/CoupleLevel';
import { PhysicLine } from '../kit/PhysicLine';
import type { vGameLineScene } from './vGameLineScene';

const STAGE = { egg: 1, withHat: 2, boxes: 4, twoHints: 7, onABeam: 8, couple: 35, endRoom: 58 };
const HAT = 10001;

let host: Awaited<ReturnType<typeof startHeadless>>;
let hands: Hands;

const wait = (seconds: number) => play(host, seconds);
const scene = () => currentScene() as unknown as vGameLineScene;
const dialogs = () => openDialogs().map((dialog) => dialog.getDialogName());
const dot = (x = 490) => hands.tap({ x, y: 150 });

async function enter(stageId: number, tries?: number): Promise<vGameLineScene> {
  await loadView('vGameLineScene');
  mgrStageLine.setCurStageId(stageId);
  mgrDirector.enterScene('vGameLineScene', { stageId, tries });
  await wait(2);
  return scene();
}

async function winStage(stageId: number): Promise<vGameLineSucDialog> {
  (await enter(stageId)).sendMsg('GAME_END');
  await wait(2.2);
  return openDialogs()[0] as vGameLineSucDialog;
}

beforeEach(async () => {
  host = await startHeadless();
  hands = new Hands(() => wait(1 / 60), currentScene);
});

test('the hub leads to the chooser, and that to the dressing room and the first stage', async () => {
  mgrDirector.enterScene('vHubScene');
  await wait(2);
  await hands.tap('CC_buttonStageLine');
  await wait(1);
  expect(hands.sees('CC_buttonShopPart') && hands.sees('CC_buttonShopPen')).toBe(true);
  await hands.tap(hands.find('vStageLineChooseItem'));
  await wait(2);
  expect(scene().labelLv.text).toBe('第1关');
});

test('only the first end counts; grids that nobody has built are passed over; next is the next stage', async () => {
  mgrCop.setRemoteValue('open_grid_pass_dialog_ratio', 100);
  mgrCop.setRemoteValue('open_grid_hot_game_dialog_ratio', 100);
  const passStage = vi.spyOn(mgrStageLine, 'passStage');
  const first = await enter(STAGE.egg);
  for (const end of ['GAME_END', 'GAME_DEAD', 'GAME_END']) first.sendMsg(end);
  await wait(0.4);
  expect(dialogs()).toEqual([]);
  await wait(2);
  expect([passStage.mock.calls, dialogs()]).toEqual([[[1]], ['vGameLineSucDialog']]);
  await hands.tap('CC_buttonNext');
  await wait(2);
  expect(scene().context).toMatchObject({ stageId: 2, bDrawCostEnergy: false });
});

test('who starts anew while the hero still fades has won all the same', async () => {
  (await enter(STAGE.egg)).sendMsg('GAME_END');
  await hands.tap('CC_buttonRestart');
  await wait(1);
  expect([mgrStageLine.getStageInfo(STAGE.egg).bPass, scene()._bEnd]).toEqual([true, false]);
});

test("a stage's present is given once, and seen also by who is in a hurry", async () => {
  await winStage(STAGE.withHat);
  expect(dialogs()).toEqual(['vGameLineSucDialog']);
  await wait(0.5);
  await hands.tap('CC_buttonNext');
  await wait(1);
  expect(dialogs()).toEqual(['vGameLineSucDialog', 'vGotPartDialog']);
  openDialogs()[1].closeDialog();
  await wait(3);
  expect([dialogs(), scene().context.stageId]).toEqual([[], STAGE.withHat + 1]);
  await winStage(STAGE.withHat);
  expect([dialogs(), mgrPlayer.getItemAmount(HAT)]).toEqual([['vGameLineSucDialog'], 1]);
});

test('a native banner moves the buttons and gives them back; a video dresses the hero', async () => {
  mgrCop.setRemoteValue('b_native_banner_button_show1', 1);
  mgrCop.setRemoteValue('b_native_banner_up1', 1);
  const dialog = await winStage(STAGE.egg);
  const shown = () =>
    ['Next', 'Close', 'Close2', 'Close3', 'Native'].filter(
      (name) => dialog.find(`CC_button${name}`)!.activeInScene,
    );
  dialog.sendMsg('MSG_NATIVE_BAR_SHOW', { show: true });
  expect(shown()).toEqual(['Close2', 'Close3', 'Native']);
  dialog.sendMsg('MSG_NATIVE_BAR_SHOW', { show: false });
  expect(shown()).toEqual(['Next', 'Close']);
  app.events.emit('MSG_AD_EVENT_SUCCESSD', {
    adEventId: 'video_vShopPartDialog',
    userData: { partId: HAT },
  });
  expect([mgrPlayer.getItemAmount(HAT), mgrRole.getRolePart(RolePartType.hat)]).toEqual([1, HAT]);
});

test.each([0, 1])(
  'the last stroke is drawn, the time runs out, and the stage begins anew (dialog: %i)',
  async (bAsks) => {
    mgrCop.setRemoteValue('b_use_game_fail_dialog', bAsks);
    const lost = await enter(STAGE.twoHints);
    lost._map.canDrawCount = 2;
    await wait(20);
    for (const x of [490, 470, 450]) await dot(x);
    expect([lost._map.drawedCount, lost._bEnd]).toEqual([2, false]);
    await wait(9);
    expect(dialogs()).toEqual(bAsks ? ['vGameLineFailDialog'] : []);
    if (bAsks) await hands.tap(openDialogs()[0].find('CC_buttonRestart')!);
    await wait(1.5);
    expect([lost.isValid, scene().context.bFail, scene().nodeTipAlert.active]).toEqual([
      false,
      true,
      true,
    ]);
  },
);

test('a hint of two strokes blinks until both are drawn; the end room has none', async () => {
  const { _map: level } = await enter(STAGE.twoHints);
  await hands.tap('CC_buttonTip');
  await wait(0.5);
  (openDialogs()[0] as vGameTipDialog).doTip();
  openDialogs()[0].closeDialog(true);
  await dot();
  await wait(0.5);
  expect(level.nodeTips!.opacity).toBe(255);
  // Clear of the UFO that is leaving.
  await dot(300);
  await wait(1);
  expect(level.nodeTips!.opacity).toBe(0);
  expect((await enter(STAGE.endRoom)).nodeBtnTip.active).toBe(false);
});

test.each([0, 1])(
  'the clock rests while a hint is bought; it is there for the next attempt, too (dialog: %i)',
  async (bAsks) => {
    mgrCop.setRemoteValue('b_use_game_fail_dialog', bAsks);
    const first = await enter(STAGE.twoHints);
    first._map.canDrawCount = 1;
    await dot();
    await wait(3);
    await hands.tap('CC_buttonTip');
    await wait(60);
    (openDialogs()[0] as vGameTipDialog).doTip();
    await wait(0.2);
    expect(scene() === first && !first._bEnd).toBe(true);
    await hands.tap(openDialogs()[0].find('CC_buttonClose')!);
    await hands.until(() => first._bEnd, 'the time is over', 10);
    await wait(1);
    if (bAsks) await hands.tap(openDialogs()[0].find('CC_buttonRestart')!);
    const isHinted = () => scene()._map.nodeTips!.opacity === 255;
    await hands.until(() => scene() !== first && isHinted(), 'the hint is there', 5);
    const second = scene();
    await hands.tap('CC_buttonRestart');
    await hands.until(() => scene() !== second && isHinted(), 'it is still there', 5);
  },
);

test('hat, ball and pen are seen in play, and change with the wardrobe', async () => {
  const pictures = () =>
    scene()
      .getComponentsInChildren(Sprite)
      .map(({ path }) => path);
  mgrRole.setRolePart(RolePartType.hat, HAT);
  mgrRole.setRolePart(RolePartType.circle, 40002);
  await enter(STAGE.egg);
  expect(pictures().filter((path) => path === '2d/part/40002')).toHaveLength(2);
  await enter(STAGE.withHat);
  expect(pictures()).toContain(`2d/part/${HAT}`);
  await dot();
  mgrRole.setRolePart(RolePartType.pen, 110009);
  await wait(0.1);
  const pens = scene()
    .getComponentsInChildren(PhysicLine)
    .map((line) => line.spritePen!.path);
  expect(pens).toEqual(['2d/part/110009', '2d/part/110009']);
});

test('a stroke that comes before the egg gets an answer, and draws from the moment when it may', async () => {
  await loadView('vGameLineScene');
  mgrDirector.enterScene('vGameLineScene', { stageId: STAGE.twoHints });
  await wait(1.1);
  await dot();
  expect(lineOf(hands.find('CC_nodeFeiDieSpine'))).toBe('别急，等一下飞碟');
  const finger = await hands.touch({ x: 300, y: 150 });
  const pen = () => scene()._map.getPhysicLineNode()!.getComponent(PhysicLine)!;
  expect(pen().points).toEqual([]);
  await hands.until(() => !pen().bResting, 'it is there', 5);
  await finger.moveTo({ x: 400, y: 150 });
  await finger.lift();
  expect(scene()._map.drawedCount).toBe(1);
});

test('a stroke that comes before the egg is kept until it may draw', async () => {
  await loadView('vGameLineScene');
  mgrDirector.enterScene('vGameLineScene', { stageId: STAGE.twoHints });
  await wait(0.5);
  const ends = [-400, 200].map((x) => ({ x, y: 150 }));
  await hands.draw(ends, 3000);
  await dot();
  const level = scene()._map;
  const pen = level.getPhysicLineNode()!.getComponent(PhysicLine)!;
  expect([pen.bResting, level.drawedCount]).toEqual([true, 0]);
  await hands.until(() => level.drawedCount === 1, 'it is drawn', 3);
  expect(Math.abs(pen.points.at(-1)!.x - pen.points[0].x)).toBeCloseTo(600, -1);
  await wait(0.4);
  expect(lineOf(hands.find('CC_nodeFeiDieSpine'))).toBeNull();
});

test('a tap that comes before the egg draws no dot, however late the finger goes', async () => {
  await loadView('vGameLineScene');
  mgrDirector.enterScene('vGameLineScene', { stageId: STAGE.twoHints });
  await wait(1.1);
  const level = scene()._map;
  const pen = level.getPhysicLineNode()!.getComponent(PhysicLine)!;
  const finger = await hands.touch({ x: 300, y: 150 });
  await hands.until(() => !pen.bResting, 'it is there', 5);
  await finger.lift();
  await wait(0.2);
  expect([level.drawedCount, lineOf(level.nodeRole)]).toEqual([0, '好啦，现在画！']);
});

test('strokes cover no words, and a win ends the countdown', async () => {
  const { nodeLineParent, labelTime, _map: level } = await enter(STAGE.boxes);
  level.waitTime = 5;
  await dot();
  await wait(0.5);
  const words = hands.find('speech').parent;
  expect(nodeLineParent.parent!.children.slice(-2)).toEqual([nodeLineParent, words]);
  expect(labelTime.node.active).toBe(true);
  scene().sendMsg('GAME_END');
  await wait(1.2);
  expect(labelTime.node.active).toBe(false);
});

test('when nothing helps any more, nobody waits for the whole countdown', async () => {
  mgrCop.setRemoteValue('b_use_game_fail_dialog', 0);
  const lost = await enter(STAGE.boxes);
  await dot();
  await hands.until(() => scene() !== lost, 'the next attempt', 7);
  expect(scene().context).toMatchObject({ tries: 1, bTold: true });
});

test('what has happened is seen before the next attempt begins, unless somebody taps', async () => {
  mgrCop.setRemoteValue('b_use_game_fail_dialog', 0);
  const first = await enter(STAGE.boxes);
  first.sendMsg('GAME_DEAD');
  await wait(1.1);
  expect(scene()).toBe(first);
  await hands.until(() => scene() !== first, 'the next attempt', 1);
  await wait(1);
  const second = scene();
  second.sendMsg('GAME_DEAD');
  await dot();
  await hands.until(() => scene() !== second, 'the one after that', 1);
});

test.each(['GAME_DEAD', 'GAME_END'])(
  'the pencil leaves at %s, also when a stroke ends after it',
  async (end) => {
    const { _map: level } = await enter(STAGE.boxes);
    const finger = await hands.touch({ x: 490, y: 150 });
    await finger.moveBy(-60, 0);
    level.sendMsg(end);
    await finger.lift();
    expect(level.drawedCount).toBe(1);
    await wait(0.4);
    expect(!!level.find('underlining')).toBe(false);
  },
);

test('a hint that is bought while the loss is seen is there in the next attempt', async () => {
  mgrCop.setRemoteValue('b_use_game_fail_dialog', 0);
  const lost = await enter(STAGE.boxes);
  lost.sendMsg('GAME_DEAD');
  await hands.tap('CC_buttonTip');
  await wait(1);
  (openDialogs()[0] as vGameTipDialog).doTip();
  await wait(0.2);
  await hands.tap(openDialogs()[0].find('CC_buttonClose')!);
  await hands.until(() => scene() !== lost, 'the next attempt', 3);
  expect(scene().context.bHint).toBe(true);
});

test('the first loss is answered by who saw it', async () => {
  await enter(STAGE.egg);
  await dot();
  await hands.tap('CC_buttonRestart');
  await hands.until(() => scene().context.tries === 1, 'the next attempt', 5);
  await wait(2.5);
  expect(lineOf(hands.find('shark'))).toBe('生的？我不挑食~');
});

test('the shark that has her for dinner says so, and nobody repeats it', async () => {
  const lost = await enter(STAGE.couple);
  await wait(1);
  await dot();
  await wait(2);
  const { nodeGirl: girl, nodeWaterRoot: sea } = lost._map as CoupleLevel;
  girl.setPosition(girl.x, sea.y - 20);
  girl.getComponent(RigidBody)!.jumpToNode();
  await hands.until(() => lost.bOver, 'the loss', 2);
  await wait(0.1);
  const speakers = lost.getComponentsInChildren(Speech).filter(({ line }) => line);
  expect(speakers.map(({ node }) => node.name)).toEqual(['shark']);
  expect(Math.abs(speakers[0].node.worldPosition.x - girl.worldPosition.x)).toBeLessThan(60);
  await hands.until(() => scene() !== lost, 'the next attempt', 4);
  expect(scene().context.bTold).toBe(true);
});

test('two who speak beside each other can both be read', async () => {
  const { _map: level } = await enter(STAGE.boxes);
  const neighbour = level.addChild(new Node('neighbour'));
  neighbour.setPosition(level.nodeRole.x + 130, level.nodeRole.y);
  for (const who of [level.nodeRole, neighbour]) {
    cutScene(level, say(who, `${who.name}有话要说！`, { hold: 5 }));
  }
  await wait(0.6);
  const [one, other] = scene()
    .getComponentsInChildren(Bubble)
    .map(({ node }) => screenBoxOf(node.find('bubble')!));
  expect(one.intersects(other)).toBe(false);
});

test('who lies still asks for another stroke; the third attempt begins with a piece of advice', async () => {
  const words = () =>
    scene()
      .getComponentsInChildren(Speech)
      .flatMap(({ line }) => (line ? [wordsOf(line)] : []));
  await enter(STAGE.onABeam);
  await dot();
  await wait(3.5);
  expect(words()).toEqual(['蛋还没到呢，再来一笔？']);
  for (const tries of [1, 2]) {
    await hands.tap('CC_buttonRestart');
    await hands.until(() => scene().context.tries === tries, 'the next attempt', 5);
    await wait(2.5);
    expect(words()).toEqual(tries === 1 ? [] : ['推我一下，再把我接住！']);
    await dot();
  }
});

test('who has drawn gets no greeting any more, and who draws no further stroke hears that time is up', async () => {
  const { _map: level } = await enter(STAGE.onABeam);
  level.greet(0, say(level.nodeRole, '早！'), say(level.nodeRole, '早什么早！'));
  await wait(0.1);
  expect(lineOf(level.nodeRole)).toBe('早！');
  await dot();
  await wait(1.8);
  expect(lineOf(hands.find('shark'))).toBeNull();
  expect(lineOf(level.nodeRole)).not.toBe('早什么早！');
  await hands.until(() => scene().bOver, 'the end of the countdown', 110);
  await wait(0.1);
  expect(wordsOf(lineOf(level.nodeRole)!)).toBe('时间到啦，重来吧');
});

test('after four losses a piece of the hint blinks until the first stroke', async () => {
  const { _map: level } = await enter(STAGE.egg, 4);
  const piece = level.find('inkling')!;
  await wait(0.1);
  expect(piece.opacity).toBeGreaterThan(0);
  await dot();
  await wait(0.7);
  expect(piece.opacity).toBe(0);
});

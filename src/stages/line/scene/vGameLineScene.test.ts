import { beforeEach, expect, test, vi } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { app, Node, Sprite, screenBoxOf } from '@/engine';
import { loadView, RolePartType } from '@/framework';
import type { vGameTipDialog } from '@/level/dialogs/vGameTipDialog';
import { cutScene, figureOf, lineOf, say } from '@/level/kit';
import { Bubble } from '@/level/kit/speech/Bubble';
import { Hands } from '@/play/Hands';
import { currentScene, openDialogs } from '@/play/openStage';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { mgrRole } from '@/player/outfit/mgrRole';
import { mgrStageLine } from '@/player/progress/mgrStageLine';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCop } from '@/shell/tables/mgrCop';
import type { vGameLineSucDialog } from '../dialogs/vGameLineSucDialog';
import { PhysicLine } from '../kit/PhysicLine';
import type { vGameLineScene } from './vGameLineScene';

const STAGE = {
  egg: 1,
  withHat: 2,
  boxes: 4,
  twoHints: 7,
  onABeam: 8,
  couple: 35,
  bees: 50,
  endRoom: 58,
};
const HAT = 10001;

let host: Awaited<ReturnType<typeof startHeadless>>;
let hands: Hands;

const wait = (seconds: number) => play(host, seconds);
const scene = () => currentScene() as unknown as vGameLineScene;
const dialogs = () => openDialogs().map((dialog) => dialog.getDialogName());
const dot = (x = 490) => hands.tap({ x, y: 150 });

async function enter(stageId: number): Promise<vGameLineScene> {
  await loadView('vGameLineScene');
  mgrStageLine.setCurStageId(stageId);
  mgrDirector.enterScene('vGameLineScene', { stageId });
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

test('bees do nothing more to whoever has held out', async () => {
  const { _map: level } = await enter(STAGE.bees);
  const figure = figureOf(level.nodeRole)!;
  level.onTimeOverCallback();
  level.sendMsg('GAME_MAP1');
  await wait(2);
  expect([figure.currentAnimation, dialogs()]).toEqual(['dance', ['vGameLineSucDialog']]);
});

test("a stage's present is given once", async () => {
  await winStage(STAGE.withHat);
  expect(dialogs()).toEqual(['vGameLineSucDialog', 'vGotPartDialog']);
  for (const dialog of openDialogs()) dialog.closeDialog(true);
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

test('a stroke that comes before the egg gets an answer, and is forgotten', async () => {
  await loadView('vGameLineScene');
  mgrDirector.enterScene('vGameLineScene', { stageId: STAGE.twoHints });
  await wait(1.1);
  const finger = await hands.touch({ x: 490, y: 150 });
  expect(lineOf(hands.find('CC_nodeFeiDieSpine'))).toBe('别急，等一下飞碟');
  const { _map: level } = scene();
  await hands.until(() => level.getPhysicLineNode()!.active, 'the egg has fallen', 5);
  await finger.moveTo({ x: 400, y: 150 });
  await finger.lift();
  expect(level.drawedCount).toBe(0);
  await dot();
  expect(level.drawedCount).toBe(1);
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

test('what has happened is seen before the next attempt begins', async () => {
  mgrCop.setRemoteValue('b_use_game_fail_dialog', 0);
  const first = await enter(STAGE.boxes);
  first.sendMsg('GAME_DEAD');
  await wait(1.1);
  expect(scene()).toBe(first);
  await hands.until(() => scene() !== first, 'the next attempt', 1);
});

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

test('a loss is answered by who saw it', async () => {
  mgrCop.setRemoteValue('b_use_game_fail_dialog', 0);
  const lost = await enter(STAGE.egg);
  lost.sendMsg('GAME_DEAD');
  await hands.until(() => scene() !== lost, 'the next attempt', 5);
  await wait(2.5);
  expect(lineOf(hands.find('shark'))).toBe(scene()._map.taunt[1]);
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

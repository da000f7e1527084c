/*
 * Plays levels in a headless host and checks how the scene and its dialogs answer keys, touches,
 * wins, losses and pauses. A new host is started before each test, and `wait` lets that shared
 * host play on for some seconds. `enter` opens a stage and clears its dialogs away; from there the
 * tests send messages or press things, wait, and look at the nodes. An attempt that ends is
 * replaced by another scene, so `currentScene` has to be asked again after a loss or a restart.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { app, input, moveBy, Node, ScreenTouch, screenBoxOf } from '@/engine';
import { checkBindings, DialogBase, loadView, StageType } from '@/framework';
import { cutScene, lineOf, remark, say, startOver } from '@/level/kit';
import { stages } from '@/player/progress/stages';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrVideoRecorder } from '@/shell/bridge/mgrVideoRecorder';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { vGamePauseDialog } from '../dialogs/vGamePauseDialog';
import { vGamePauseDialog as pausePrefab } from '../dialogs/vGamePauseDialog.prefab';
import { vGameSucDialog } from '../dialogs/vGameSucDialog';
import { vGameSucDialog as sucPrefab } from '../dialogs/vGameSucDialog.prefab';
import { vGameTipDialog } from '../dialogs/vGameTipDialog';
import { vGameTipDialog as tipPrefab } from '../dialogs/vGameTipDialog.prefab';
import { stageTime } from '../stageTime';
import { vGameScene } from './vGameScene';
import { vGameScene as scenePrefab } from './vGameScene.prefab';

let host: Awaited<ReturnType<typeof startHeadless>>;

const wait = (seconds: number) => play(host, seconds);
const currentScene = () => mgrDirector.getSceneRoot().children[0] as vGameScene;

/** The first level, its buttons in place and its guide read. */
async function enter(context: object = {}): Promise<vGameScene> {
  mgrDirector.enterScene('vGameScene', { stageId: 1, ...context });
  // Stage 1 opens its guide as long as it has not been passed, so the dialogs are closed after
  // this wait and not before it.
  await wait(1.2);
  for (const dialog of mgrDirector.getUIRoot().children) {
    if (dialog instanceof DialogBase) dialog.closeDialog(true);
  }
  return currentScene();
}

/**
 * Finger down and finger up lie 0.05 seconds apart, so that the scene lives through some frames
 * between them.
 */
async function tap(node: Node): Promise<void> {
  const { x, y } = node.worldPosition;
  input.touchBegan(1, x, y);
  await wait(0.05);
  input.touchEnded(1, x, y);
  await wait(0.05);
}

beforeEach(async () => {
  host = await startHeadless();
});

test('the prefabs have all that scene and dialogs bind', () => {
  expect(checkBindings(vGameScene, scenePrefab)).toEqual([]);
  expect(checkBindings(vGameSucDialog, sucPrefab)).toEqual([]);
  expect(checkBindings(vGameTipDialog, tipPrefab)).toEqual([]);
  expect(checkBindings(vGamePauseDialog, pausePrefab)).toEqual([]);
});

test('pads and keys move the hero in the frame in which they are pressed, and are locked together', async () => {
  const scene = await enter();
  const hero = scene._map.nodeRole;
  const pad = scene.nodeTouchRight.worldPosition;
  // Reports whether x grew within one frame of the press, and how far the hero came in tens of
  // units. A `far` of 10 thus stands for about 95 to 105 units, which leaves room for uneven
  // frames. It also checks that he stands still once the key or pad is released.
  const walked = async (press: () => void, release: () => void) => {
    const { x } = hero;
    press();
    await wait(1 / 60);
    const atOnce = hero.x > x;
    await wait(0.5);
    release();
    await wait(1 / 60);
    const end = hero.x;
    await wait(0.2);
    expect(hero.x).toBeCloseTo(end, 1);
    return { atOnce, far: Math.round((end - x) / 10) };
  };
  const byKey = () =>
    walked(
      () => input.keyDown('right'),
      () => input.keyUp('right'),
    );
  const byPad = () =>
    walked(
      () => input.touchBegan(7, pad.x, pad.y),
      () => input.touchEnded(7, pad.x, pad.y),
    );
  expect(await byKey()).toEqual({ atOnce: true, far: 10 });
  expect(await byPad()).toEqual({ atOnce: true, far: 10 });

  // The key is still down when control is taken away, and the hero has to stop all the same. New
  // presses do nothing either, until `registerHandle` gives the handlers back.
  input.keyDown('right');
  await wait(0.1);
  scene._map.cancelUserControl();
  const { x } = hero;
  await wait(0.2);
  expect(hero.x).toBeCloseTo(x, 1);
  input.keyUp('right');
  expect(await byKey()).toEqual({ atOnce: false, far: 0 });
  expect(await byPad()).toEqual({ atOnce: false, far: 0 });

  scene.registerHandle();
  expect(await byKey()).toEqual({ atOnce: true, far: 10 });

  // An open menu must stop keys and pads alike, although the handlers are in place again.
  mgrDirector.openDialog('vGamePauseDialog', { stageId: 1 });
  await wait(0.1);
  expect(await byKey()).toEqual({ atOnce: false, far: 0 });
  expect(await byPad()).toEqual({ atOnce: false, far: 0 });
});

// Label and button are read once before the changes and once after them, with the same menu open
// throughout. A menu that looked at recorder and shortcut just once, on opening, would fail here.
test('an open pause menu keeps up with the recorder and with the shortcut that was added', async () => {
  await enter();
  mgrChannel._isSupportInstallShortcut = true;
  const menu = mgrDirector.openDialog('vGamePauseDialog', { stageId: 1 }) as vGamePauseDialog;
  await wait(0.1);
  expect([menu.labelVideoRecord.text, menu.buttonAddToDesk.node.active]).toEqual(['可录制', true]);
  mgrVideoRecorder.onMsgRecordResult({ code: 4 });
  mgrChannel._isSupportInstallShortcut = false;
  app.events.emit('MSG_SDK_INSTALL_SHORT_CUT_SUC');
  expect([menu.labelVideoRecord.text, menu.buttonAddToDesk.node.active]).toEqual(['可分享', false]);
});

// The second key goes down while the first is held, so the release has to be matched to its own
// key. The last comparison is exact: not even a slow drift is allowed.
test('a key that is let go stops the hero, whatever other key is held by then', async () => {
  const scene = await enter();
  input.keyDown('right');
  await wait(0.1);
  input.keyDown('shift');
  input.keyUp('right');
  await wait(0.1);
  const { x } = scene._map.nodeRole;
  await wait(0.2);
  expect(scene._map.nodeRole.x).toBe(x);
});

// Four seconds of walking to the right bring the hero to the exit, which passes stage 1. The
// messages sent by hand afterwards meet an attempt that has already ended: no second pass, no
// reload, and the win dialog stays.
test('a win passes the stage once, and a loss after it changes nothing', async () => {
  const scene = await enter();
  const passStage = vi.spyOn(stages[StageType.normal], 'passStage');
  input.keyDown('right');
  await wait(4);
  expect(passStage.mock.calls).toEqual([[1]]);
  scene.sendMsg('GAME_END');
  scene.sendMsg('GAME_DEAD');
  await wait(1);
  expect(passStage).toHaveBeenCalledOnce();
  expect(currentScene()).toBe(scene);
  expect(DialogBase.CUR_VIEWS).toHaveProperty('vGameSucDialog');
});

// Where nothing was said, the new attempt is there within a second. A remark made right at the
// loss holds the scene for 1.4 seconds, so the old scene is still there at 1.2 and gone at 2.2.
test('the last words are read before the next attempt, and nobody waits where there are none', async () => {
  const first = await enter({ stageId: 2 });
  first.sendMsg('GAME_DEAD');
  await wait(1);
  const second = currentScene() as vGameScene;
  expect(second).not.toBe(first);
  remark(second._map.nodeRole, '哎哟！');
  second.sendMsg('GAME_DEAD');
  await wait(1.2);
  expect(currentScene()).toBe(second);
  await wait(1);
  expect(currentScene()).not.toBe(second);
});

// `rest` is the reading time left when the dialog opens. In vGameScene the remark falls at 0, the
// loss at 0.1 and the dialog at 0.3; the words stay until 1.4, which leaves 1.4 - 0.3 = 1.1. The
// five seconds behind the dialog must not count, so the scene is still there 0.1 seconds before
// the rest is used up.
test.each([
  { name: 'vGameScene', rest: 1.1 },
  { name: 'vGameLineScene', rest: 1.9 },
])(
  'in $name the player reads the last words when his dialog has closed',
  async ({ name, rest }) => {
    await loadView(name);
    mgrDirector.enterScene(name, { stageId: 2 });
    await wait(2);
    const scene = currentScene();
    remark(scene._map.nodeRole, '哎哟！', 9);
    await wait(0.1);
    scene.sendMsg('GAME_DEAD');
    await wait(0.2);
    const dialog = mgrDirector.openDialog('vGuideDialog')!;
    await wait(5);
    dialog.closeDialog(true);
    await wait(rest - 0.1);
    expect([currentScene(), scene.atRest]).toEqual([scene, false]);
    await wait(1);
    expect(currentScene()).not.toBe(scene);
  },
);

// One second before the menu and one after it make 2. Neither the five seconds behind the menu nor
// the host's clock, set back by a day (86400 seconds), may show in the result, because the stage's
// clock adds up frame times and reads the outer clock just once.
test("a stage's own clock rests behind a dialog, and the phone's may be set back", async () => {
  const { _map: level } = await enter();
  const since = stageTime(level);
  await wait(1);
  mgrDirector.openDialog('vGamePauseDialog', { stageId: 1 });
  await wait(5);
  mgrDirector.getUIRoot().destroyAllChildren();
  host.clock.advance(-86400);
  await wait(1);
  expect(stageTime(level) - since).toBeCloseTo(2, 1);
});

// The three buttons do the same here: the tap ends the waiting and their own action is left out.
// `bFail` proves it, since a restart by the button would not hand that on.
test('a button tapped during the last words opens the next attempt, which knows of the loss', async () => {
  for (const name of ['nodeBtnRestart', 'nodeBtnTip', 'nodeBtnStop'] as const) {
    const scene = await enter();
    remark(scene._map.nodeRole, '哎哟！');
    scene.sendMsg('GAME_DEAD');
    await wait(0.3);
    await tap(scene[name]);
    await wait(1);
    expect(currentScene()).not.toBe(scene);
    expect(currentScene().context).toMatchObject({ bFail: true });
  }
});

// The card is there after 0.7 seconds, but its button appears later. Until then a held key and a
// tap on the stop button must neither move the hero nor open a second dialog.
test('a win is seen before its card comes, and goes on behind it, whatever the player presses', async () => {
  const scene = await enter();
  const cloud = scene.nodeGame.addChild(new Node('cloud'));
  cloud.runAction(moveBy(3, 90, 0));
  scene.sendMsg('GAME_END');
  await wait(0.7);
  const card = mgrDirector.getUIRoot().getChildByName('vGameSucDialog') as vGameSucDialog;
  expect(card.buttonGoOn.node.activeInScene).toBe(false);
  const { x } = scene._map.nodeRole;
  input.keyDown('right');
  await tap(scene.buttonStop.node);
  await wait(0.5);
  input.keyUp('right');
  expect(card.buttonGoOn.node.activeInScene).toBe(true);
  expect([scene._map.nodeRole.x, Object.keys(DialogBase.CUR_VIEWS)]).toEqual([
    x,
    ['vGameSucDialog'],
  ]);
  // The cloud drifts 30 units a second, so after roughly 1.3 seconds it is near 39. Had it stopped
  // when the card was first looked at, it would stand at about 21.
  expect(cloud.x).toBeGreaterThan(30);
});

// The win arrives behind an open pause menu, with the hero 40 units short of the door and a long
// remark above him. The menu must be gone at once. The hero is first unseen while his words
// remain, then dances at the door's own x with the words gone.
test('who was let in by the exit during a pause dances in its doorway, and nothing else lies over the win', async () => {
  const { _map: map } = await enter();
  const exit = map.find('CC_nodeDoorEnd')!;
  mgrDirector.openDialog('vGamePauseDialog', { stageId: 1 });
  remark(map.nodeRole, '我进去啦', 9);
  map.nodeRole.x = exit.x - 40;
  map.sendMsg('GAME_END');
  expect(Object.keys(DialogBase.CUR_VIEWS)).toEqual(['vGameSucDialog']);
  await wait(0.7);
  expect([map.nodeRole.opacity, map.find('labelDesc')!.opacity]).toEqual([0, 255]);
  await wait(1);
  expect([map.nodeRole.opacity, map._role.spineRef.getCurAnimation()]).toEqual([255, 'dance']);
  expect(map.nodeRole.x).toBeCloseTo(exit.x);
  expect([map.find('labelDesc')!.opacity, map.find('speech')!.opacity]).toEqual([0, 0]);
});

// The finger goes down before the win and comes up after it. Such a release must not restart the
// level or put another dialog beside the win.
test.each(['buttonRestart', 'buttonStop', 'buttonTip'] as const)(
  'a finger that lay on %s when the stage was won takes nothing from the win',
  async (button) => {
    const scene = await enter();
    const { x, y } = scene[button].node.worldPosition;
    input.touchBegan(1, x, y);
    await wait(0.05);
    scene.sendMsg('GAME_END');
    input.touchEnded(1, x, y);
    await wait(1);
    expect([currentScene() === scene, Object.keys(DialogBase.CUR_VIEWS)]).toEqual([
      true,
      ['vGameSucDialog'],
    ]);
  },
);

// The hero is put far below the level instead of being sent a message, so this also covers how a
// fall is noticed. The new scene must have him back above -200.
test('a loss begins the level anew, with a hint at the tips', async () => {
  const scene = await enter({ gameModel: 1 });
  scene._map.nodeRole.y = -500;
  await wait(1);
  const next = currentScene();
  expect(next).not.toBe(scene);
  expect(next.context).toMatchObject({ stageId: 1, bFail: true });
  expect(next.nodeTipAlert.active).toBe(true);
  expect(next._map.nodeRole.y).toBeGreaterThan(-200);
});

// The hint is already active while the guide is open, but at scale 0, so `active` alone would not
// tell whether the player can see it.
test('the hint at the tips waits until the guide has been read, and leaves when a stroke sets things in motion', async () => {
  mgrDirector.enterScene('vGameScene', { stageId: 1 });
  await wait(3);
  const { nodeTipAlert } = currentScene();
  expect([nodeTipAlert.active, nodeTipAlert.scale]).toEqual([true, 0]);
  for (const dialog of mgrDirector.getUIRoot().children) {
    if (dialog instanceof DialogBase) dialog.closeDialog(true);
  }
  await wait(0.5);
  expect(nodeTipAlert.scale).toBe(1);
  currentScene().sendMsg('GAME_DRAW_LINE_END');
  await wait(0.2);
  expect(nodeTipAlert.scale).toBe(0);
});

// Each row names a thing that the hint's bubble must not cover, besides the spoken line, which is
// checked in all three stages.
test.each<[number, string, StageType?]>([
  [99, 'CC_nodeFoodMachine'],
  [147, 'CC_nodeGirl'],
  // There a cloud is the lesser evil.
  [31, 'CC_nodePlatform2', StageType.mirror],
])(
  'after a loss the hint in stage %i finds a place beside %s',
  async (stageId, thing, stageType = StageType.normal) => {
    const scene = await enter({ stageId, stageType, bFail: true });
    await wait(0.5);
    const bubble = screenBoxOf(scene.nodeTipAlert.find('bubble')!);
    // A bubble that has not grown yet would overlap nothing and pass the check below without
    // proving anything.
    expect(bubble.width).toBeGreaterThan(100);
    for (const name of [thing, 'labelDesc'])
      expect(bubble.intersects(screenBoxOf(scene._map.find(name)!))).toBe(false);
  },
);

// The same remark is made twice. Before the first touch the opening line keeps its place; after it
// the remark takes over, and a later remark cannot push that one out while it is held.
test('an opening line makes way for the answer to a first try, and that answer for nothing', async () => {
  const scene = await enter();
  const hero = scene._map.nodeRole;
  cutScene(scene._map, say(hero, '今天天气真好', { hold: 5 }));
  await wait(0.5);
  remark(hero, '够不着', 5);
  await wait(0.1);
  expect(lineOf(hero)).toBe('今天天气真好');
  app.events.emit(ScreenTouch.start, { x: 0, y: 0 });
  remark(hero, '够不着', 5);
  await wait(0.5);
  remark(hero, '还是够不着');
  await wait(0.1);
  expect(lineOf(hero)).toBe('够不着');
});

// Ordinary remarks leave the button alone. A `startOver` line replaces even a remark held for 5
// seconds, is not replaced by a later one, and keeps the button beckoning ten seconds on.
test('a word that only a new attempt helps is never missed: the restart button beckons until it is pressed', async () => {
  const scene = await enter();
  const hero = scene._map.nodeRole;
  const beckons = () => scene.nodeBtnRestart.find('face')!.active;
  remark(hero, '够不着', 5);
  remark(hero, '还是够不着');
  await wait(1);
  expect([lineOf(hero), beckons()]).toEqual(['够不着', false]);

  const line = startOver('摔坏了，再试一次');
  remark(hero, line);
  await wait(0.5);
  remark(hero, '够不着');
  expect([lineOf(hero), beckons()]).toEqual([line, true]);
  await wait(10);
  expect(beckons()).toBe(true);

  // Its edge lies outside the button proper.
  const { x, y } = scene.nodeBtnRestart.worldPosition;
  input.touchBegan(1, x, y - 34);
  await wait(0.05);
  input.touchEnded(1, x, y - 34);
  await wait(1.5);
  expect(currentScene()).not.toBe(scene);
});

// The dialog opens in the very message that reports the scene change, so the stage must come to
// rest although it has hardly begun.
test('a dialog that opens together with the stage stops it', async () => {
  const greet = () => mgrDirector.openDialog('vGamePauseDialog', { stageId: 2 });
  app.events.once('MSG_WARP_SCENE_COMPLETED', greet);
  mgrDirector.warpSceneWithEffect('vGameScene', { stageId: 2 });
  await wait(4);
  expect(currentScene().atRest).toBe(true);
});

// Both buttons send the same pair, pause and then end, with the end following when the dialog is
// closed. Order and number count: a message sent twice would fail.
test('pause and tip tell the level when the player is back', async () => {
  const heard: string[] = [];
  for (const name of ['GAME_BTN_PAUSE', 'GAME_PAUSE_END'])
    app.events.on(name, () => heard.push(name));
  const scene = await enter();
  for (const button of [scene.buttonStop, scene.buttonTip]) {
    await tap(button.node);
    await wait(0.1);
    const dialog = mgrDirector.getUIRoot().children.find((node) => node instanceof DialogBase);
    await tap((dialog as vGamePauseDialog | vGameTipDialog).buttonClose.node);
  }
  expect(heard).toEqual(['GAME_BTN_PAUSE', 'GAME_PAUSE_END', 'GAME_BTN_PAUSE', 'GAME_PAUSE_END']);
});

test('a second tap where the tip was asked for skips no stage, and a later one does', async () => {
  vi.spyOn(mgrAd, 'preCheckAdNoCd').mockImplementation((id) => id.endsWith('jump_stage'));
  const video = vi.spyOn(mgrAd, 'triggerAdEvent').mockReturnValue(true);
  await enter();
  const dialog = mgrDirector.openDialog('vGameTipDialog', { stageId: 1 }) as vGameTipDialog;
  await wait(0.5);
  dialog.doTip();
  await wait(0.2);
  await tap(dialog.buttonNextStage.node);
  expect(video).not.toHaveBeenCalled();
  await wait(1);
  await tap(dialog.buttonNextStage.node);
  expect(video).toHaveBeenCalledOnce();
});

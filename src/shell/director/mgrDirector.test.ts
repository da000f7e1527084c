import { beforeEach, expect, test, vi } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { AppEvent, app, input, Node, type TestHost } from '@/engine';
import { DialogBase, registerViews, SceneBase, ScleableButton } from '@/framework';
import { mgrTip } from '../tips/mgrTip';
import { mgrDirector } from './mgrDirector';

class vMeadow extends SceneBase {}
class vCave extends SceneBase {}
/** Its prefab was never drawn. */
class vNowhere extends SceneBase {
  override _getResourceName() {
    return 'scene/vNowhere';
  }
}
registerViews({ scenes: { vMeadow, vCave, vNowhere } });

let host: TestHost;
let messages: string[];
const scenes = () => mgrDirector.getSceneRoot().children.map((scene) => scene.name);
const layers = () => mgrDirector.getRoot().children.map((layer) => layer.name);

beforeEach(async () => {
  host = await startHeadless();
  messages = [];
  for (const name of ['MSG_WARP_SCENE_START', 'MSG_WARP_SCENE_COMPLETED']) {
    app.events.on(name, (context) => messages.push(context?.viewName ?? 'start'));
  }
  mgrDirector.enterScene('vMeadow');
});

/** Taps a button by its caption. */
async function tap(caption: string): Promise<void> {
  const buttons = app.scene.getComponentsInChildren(ScleableButton);
  const button = buttons.find(({ node }) => captionOf(node) === caption)!;
  const { x, y } = button.node.worldPosition;
  input.touchBegan(1, x, y);
  await play(host, 1 / 60);
  input.touchEnded(1, x, y);
  await play(host, 0.5);
}

const captionOf = (node: Node) =>
  node.children.map((child) => Reflect.get(child.components[0] ?? {}, 'text')).join('');

test('the screen is black when scenes change, and clears up behind the new one', async () => {
  const done = vi.fn();
  mgrDirector.openDialog('vAgeTipDialog');
  mgrDirector.warpSceneWithEffect('vCave', { level: 3 }, done);
  await play(host, 0.15);
  expect([scenes(), messages]).toEqual([['vMeadow'], ['start', 'vMeadow']]);
  await play(host, 0.1);
  expect([scenes(), messages]).toEqual([['vCave'], ['start', 'vMeadow', 'start', 'vCave']]);
  expect(DialogBase.CUR_VIEWS).toEqual({});
  expect(done).not.toHaveBeenCalled();
  await play(host, 0.25);
  expect(done).toHaveBeenCalledOnce();
  expect(layers()).toEqual(['sceneRoot', 'UIRoot']);
});

test('one scene change at a time: a hero who dies on the way home stays home', async () => {
  mgrDirector.warpSceneWithEffect('vCave');
  await play(host, 0.1);
  mgrDirector.warpSceneWithEffect('vMeadow');
  await play(host, 1);
  expect(scenes()).toEqual(['vCave']);
  mgrDirector.warpSceneWithEffect('vMeadow');
  await play(host, 1);
  expect(scenes()).toEqual(['vMeadow']);
});

test.each(['vNobodyMadeThis', 'vNowhere'])(
  'a scene that cannot be had (%s) leaves the old one standing, and the player may go back',
  async (name) => {
    mgrDirector.warpSceneWithEffect(name);
    await play(host, 1);
    expect([scenes(), messages]).toEqual([['vMeadow'], ['start', 'vMeadow']]);
    await tap('重试');
    await play(host, 1);
    await tap('返回');
    expect(layers()).toEqual(['sceneRoot', 'UIRoot']);
    mgrDirector.warpSceneWithEffect('vCave');
    await play(host, 1);
    expect(scenes()).toEqual(['vCave']);
  },
);

test('a dialog opens once, and neither a missing nor a vanished one leaves the screen locked', async () => {
  expect(mgrDirector.openDialog('vAgeTipDialog')).toBeInstanceOf(DialogBase);
  expect(mgrDirector.openDialog('vAgeTipDialog')).toBeNull();
  mgrDirector.removeCurScene();
  expect(mgrTip.isShowingLoadingTip()).toBe(false);
  expect(mgrDirector.openDialog('vAgeTipDialog')).not.toBeNull();
  await play(host, 0.5);
  mgrDirector.openDialog('vMeadow');
  mgrDirector.openDialog('vNobodyMadeThis');
  await play(host, 0.5);
  expect(mgrTip.isShowingLoadingTip()).toBe(false);
});

test('in a window of another shape everything keeps to its edge', async () => {
  const corner = mgrDirector.getSceneRoot().addChild(new Node('CC_LRT_buttonClose'));
  corner.setPosition(460, 240);
  const resize = (width: number, height: number) => {
    host.view = { width, height, pixelRatio: 1 };
    app.events.emit(AppEvent.resized);
    return { ...corner.position, ...mgrDirector.size };
  };
  expect(resize(1000, 750)).toEqual({ x: 460, y: 336, width: 1024, height: 768 });
  expect(resize(2400, 1080)).toEqual({ x: 524, y: 240, width: 1152, height: 576 });
  expect(mgrDirector.fullWidth).toBe(1280);
  expect(resize(1024, 576)).toEqual({ x: 460, y: 240, width: 1024, height: 576 });
  expect(corner.worldPosition).toEqual({ x: 972, y: 528 });
});

test('a level goes on in a window that changes its shape', async () => {
  mgrDirector.enterScene('vGameScene', { stageId: 1 });
  await play(host, 2);
  const hero = app.scene.find('CC_nodeRole')!;
  const stood = hero.position;
  for (const [width, height] of [
    [800, 600],
    [2400, 1080],
  ]) {
    host.view = { width, height, pixelRatio: 1 };
    app.events.emit(AppEvent.resized);
    await play(host, 1);
    expect(hero.x).toBeCloseTo(stood.x, 0);
    expect(hero.y).toBeCloseTo(stood.y, 0);
  }
});

import { beforeEach, expect, test, vi } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { AppEvent, app, input, Label, moveBy, Node, type TestHost } from '@/engine';
import {
  bind,
  DialogBase,
  registerLazyViews,
  registerViews,
  SceneBase,
  ScleableButton,
  StageType,
} from '@/framework';
import { mgrTip } from '../tips/mgrTip';
import { mgrDirector } from './mgrDirector';
import { askToRetry } from './retryPanel';

class vMeadow extends SceneBase {}
class vCave extends SceneBase {}
/** Its prefab was never drawn. */
class vNowhere extends SceneBase {
  override _getResourceName() {
    return 'scene/vNowhere';
  }
}
class vStillborn extends SceneBase {
  constructor() {
    super();
    throw new Error('in the constructor');
  }
}
class vSleepless extends SceneBase {
  override onLoad() {
    throw new Error('on waking');
  }
}
class vHollow extends SceneBase {
  nodeNobodyDrew = bind();
  override _getResourceName() {
    return 'dialog/vAgeTipDialog';
  }
  override onResourceLoaded() {
    this.nodeNobodyDrew.active = true;
    super.onResourceLoaded();
  }
}
/** Its file takes as long as the test likes. */
class vSlow extends DialogBase {
  static arrive = () => {};
  override _loadResource() {
    vSlow.arrive = () => super._loadResource();
  }
}
registerViews({ views: { vMeadow, vCave, vNowhere, vStillborn, vSleepless, vHollow, vSlow } });

let host: TestHost;
let messages: string[];
const scenes = () => mgrDirector.getSceneRoot().children.map((scene) => scene.name);
const layers = () => mgrDirector.getRoot().children.map((layer) => layer.name);
const texts = () => app.scene.getComponentsInChildren(Label).map(({ text }) => text);

beforeEach(async () => {
  host = await startHeadless();
  messages = [];
  for (const name of ['MSG_WARP_SCENE_START', 'MSG_WARP_SCENE_COMPLETED']) {
    app.events.on(name, (context) => messages.push(context?.viewName ?? 'start'));
  }
  mgrDirector.enterScene('vMeadow');
});

/** Lets seconds pass while files are on their way, for which `play` would wait. */
async function wait(seconds: number): Promise<void> {
  for (let frames = seconds * 60; frames > 0; frames--) {
    host.clock.advance(1 / 60);
    app.tick(1 / 60);
    await new Promise((next) => setTimeout(next));
  }
}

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

test('a view that nobody shows yet has no members, and no stand-ins for them', () => {
  expect(mgrDirector.createView('vHollow')).toMatchObject({ nodeNobodyDrew: null });
});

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

test('behind the curtain the old scene rests; it goes on when the player goes back, and no late dialog follows him', async () => {
  let [frames, arrive] = [0, () => {}];
  const late = (name: string, View: unknown) => ({
    [`./${name}.ts`]: () => new Promise((come) => (arrive = () => come({ [name]: View }))),
  });
  class vFar extends SceneBase {}
  class vLate extends DialogBase {}
  registerLazyViews({ ...late('vFar', vFar), ...late('vLate', vLate) });
  class vBusy extends SceneBase {
    keys: string[] = [];
    override onLoad() {
      super.onLoad();
      this.registerListeners({ MSG_ON_KEY_DOWN: (key) => void this.keys.push(key) });
    }
    override update() {
      frames++;
    }
  }
  registerViews({ views: { vBusy } });
  mgrDirector.enterScene('vBusy');
  const scene = mgrDirector.getSceneRoot().children[0] as vBusy;
  await play(host, 0.5);

  mgrDirector.warpSceneWithEffect('vNowhere');
  const seen = frames;
  input.keyDown('left');
  await play(host, 1);
  expect([frames, scene.keys]).toEqual([seen, ['left']]);
  expect(texts()).toContain('加载失败');
  await tap('返回');
  input.keyDown('right');
  await play(host, 0.5);
  expect(frames).toBeGreaterThan(seen);
  expect(scene.keys).toEqual(['left', 'right']);

  mgrDirector.openDialog('vLate');
  const openLate = arrive;
  mgrDirector.warpSceneWithEffect('vFar');
  await wait(1);
  expect(scenes()).toEqual(['vBusy']);
  arrive();
  await wait(1);
  expect(scenes()).toEqual(['vFar']);
  openLate();
  await play(host, 0.5);
  expect(DialogBase.CUR_VIEWS).toEqual({});
  expect(mgrTip.isShowingLoadingTip()).toBe(false);
});

test('a stage rests behind the question whether to load again, wherever that comes from', async () => {
  const scene = mgrDirector.getSceneRoot().children[0];
  scene.runAction(moveBy(10, 1000, 0));
  const onBack = vi.fn();
  askToRetry({ since: Number.MAX_VALUE, bBroken: true, onRetry() {}, onBack });
  await play(host, 1);
  expect(scene.x).toBe(0);
  await tap('返回');
  expect(onBack).toHaveBeenCalledOnce();
  expect(scene.x).toBeGreaterThan(0);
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

test.each([
  ['vStillborn', 'vMeadow'],
  ['vSleepless', 'vHubScene'],
  ['vHollow', 'vHubScene'],
])('a scene that breaks (%s) lifts the curtain and blames no network', async (name, refuge) => {
  mgrDirector.warpSceneWithEffect(name);
  await play(host, 1);
  expect(texts()).not.toContain('请检查网络后重试');
  await tap('重试');
  await play(host, 1);
  await tap('返回');
  await play(host, 1);
  expect([scenes(), layers()]).toEqual([[refuge], ['sceneRoot', 'UIRoot']]);
});

test('behind the turning egg the old scene is a picture at once, and the change ends with the egg', async () => {
  const done = () => messages.push('done');
  messages.length = 0;
  mgrDirector.warpSceneWithEffect1('vCave', {}, done);
  expect([scenes(), messages]).toEqual([[], ['start']]);
  await play(host, 0.9);
  expect(scenes()).toEqual([]);
  expect(layers()).toContain('test_gone_with_wind');
  await play(host, 0.2);
  expect([scenes(), messages]).toEqual([['vCave'], ['start']]);
  expect(layers()).not.toContain('test_gone_with_wind');
  await play(host, 0.75);
  expect(messages).toEqual(['start', 'done', 'vCave']);
  expect(layers()).toEqual(['sceneRoot', 'UIRoot']);
});

test('the egg turns until its dialog stands, or is known not to come', async () => {
  mgrDirector.openDialogWithEffect('vSlow');
  await play(host, 3);
  expect(layers()).toContain('vWarpSceneNode');
  vSlow.arrive();
  mgrDirector.openDialogWithEffect('vNobodyMadeThis');
  await play(host, 2);
  expect(layers()).toEqual(['sceneRoot', 'UIRoot']);
});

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
  expect(layers()).toEqual(['sceneRoot', 'UIRoot']);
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
  await tap('知道了');
  const hero = app.scene.find('CC_nodeRole')!;
  const resize = async (width: number, height: number) => {
    host.view = { width, height, pixelRatio: 1 };
    app.events.emit(AppEvent.resized);
    await play(host, 1);
  };
  const stood = hero.position;
  for (const width of [800, 1100, 1160, 1400, 1130, 1066]) {
    await resize(width, 600);
    expect(hero.x, `${width}`).toBeCloseTo(stood.x, 0);
    expect(hero.y, `${width}`).toBeCloseTo(stood.y, 0);
  }

  // The walls follow the screen, and take along who stands at them.
  await resize(1400, 600);
  input.keyDown('left');
  await play(host, 3);
  input.keyUp('left');
  const fromEdge = hero.worldPosition.x;
  expect(hero.x).toBeLessThan(-512);
  await resize(800, 600);
  expect(hero.worldPosition.x).toBeCloseTo(fromEdge, -1);
  expect(hero.y).toBeCloseTo(stood.y, 0);
});

test("buttons that belong to a level's world stay in their corner when the phone is turned", async () => {
  host.view = { width: 390, height: 844, pixelRatio: 1 };
  app.events.emit(AppEvent.resized);
  mgrDirector.enterScene('vGameScene', { stageId: 62 });
  await play(host, 2);
  host.view = { width: 844, height: 390, pixelRatio: 1 };
  app.events.emit(AppEvent.resized);
  await play(host, 1);
  const { x, y } = app.scene.find('CC_nodeRestart')!.worldPosition;
  const home = app.scene.find('CC_buttonRestart')!.worldPosition;
  expect(Math.hypot(x - home.x, y - home.y)).toBeLessThan(1);
});

test.each([
  ['CC_LT_nodeSignal', { stageId: 30 }],
  ['CC_nodeMonster5', { stageId: 101 }],
  ['CC_nodeTipAlert', { stageId: 23, stageType: StageType.mirror }],
  ['CC_LT_nodeSignal', { stageId: 28, stageType: StageType.mirror }],
])('%s of %o keeps to the edge of a window that grows', async (name, stage) => {
  const resize = (height: number) => {
    host.view = { width: 1024, height, pixelRatio: 1 };
    app.events.emit(AppEvent.resized);
  };
  const thing = () => mgrDirector.getSceneRoot().find(name)!.worldPosition;
  const open = async () => {
    mgrDirector.enterScene('vGameScene', { ...stage });
    await play(host, 1);
  };
  resize(768);
  await open();
  const wanted = thing();
  resize(576);
  await open();
  expect(thing().y).toBeLessThan(wanted.y - 90);
  resize(768);
  expect(thing()).toEqual(wanted);
});

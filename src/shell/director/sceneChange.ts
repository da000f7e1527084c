import { assets, getHost } from '@/engine';
import {
  DialogBase,
  getViewClass,
  loadView,
  MsgHandler,
  type PreloadEntry,
  type ViewBase,
  type ViewContext,
} from '@/framework';
import { hideLoadingTip, showLoadingTip, updateLoadingProgress } from '../tips/loadingTip';
import { createView } from './createView';
import { preloadRess } from './resources';
import { askToRetry, goingBack } from './retryPanel';
import { blackFade, type Cover, eggOverPicture } from './sceneCovers';
import { getSceneRoot, getUIRoot } from './sceneTree';
import { setSceneRange } from './screen';

declare module '@/framework' {
  interface Messages {
    /** The old scene has just gone. */
    MSG_WARP_SCENE_START: undefined;
    /** The new scene stands; the payload is its context. */
    MSG_WARP_SCENE_COMPLETED: ViewContext;
  }
}

/** Where the player goes when the old scene has gone and the new one can't be had. */
const REFUGE = 'vHubScene';

const bus = new MsgHandler();

/** Name of the scene that is on its way. */
let coming: string | null = null;

/** A program that starts anew has no scene on its way. */
export function forgetSceneChange(): void {
  coming = null;
}

/** Destroys the scene and all dialogs. Layers of a scene change stay. */
export function removeCurScene(): void {
  getSceneRoot().destroyAllChildren();
  getUIRoot().destroyAllChildren();
  DialogBase.clearViews();
}

/** Shows a scene at once, without any transition. */
export function enterScene(name: string, given: object = {}): void {
  const context: ViewContext = given;
  const since = getHost().clock.now();
  Object.assign(context, { warpDelayTime: 0, viewName: name });
  whenClassKnown(name, () => {
    const view = createView(name, context);
    if (!view) {
      askToRetry({ since, bBroken: true, onRetry: () => enterScene(name, context) });
      return;
    }
    clearStage();
    showScene(view);
    bus.sendMsg('MSG_WARP_SCENE_COMPLETED', context);
  });
}

/** The standard scene change: the screen turns black, and clears up when the new scene stands. */
export function warpSceneWithEffect(name: string, context: object = {}, done?: () => void): void {
  changeScene(name, context, blackFade, done);
}

/** The old scene goes at once, and a turning egg closes over its picture. */
export function warpSceneWithEffect1(name: string, context: object = {}, done?: () => void): void {
  changeScene(name, context, eggOverPicture, done);
}

/**
 * Unless the cover shows a picture of it, the old scene goes only when everything for the new one is there; if
 * that can't be had, the player may try again or go back. While one change is on its way, further ones are refused.
 */
function changeScene(
  name: string,
  context: ViewContext,
  coverUp: () => Cover,
  done?: () => void,
): void {
  if (coming) {
    getHost().log('log', `scene change to ${name} refused: ${coming} is on its way`);
    return;
  }
  coming = name;
  const since = getHost().clock.now();
  const cover = coverUp();
  const uncover = (then?: () => void) => {
    coming = null;
    goingBack.delete(stay);
    hideLoadingTip('warp_scene');
    cover.open(() => then?.());
  };
  const fail = () => {
    uncover();
    const onRetry = () => changeScene(name, context, coverUp, done);
    askToRetry({ since, bBroken: true, onRetry, onBack: seekRefuge });
  };
  const announce = () => {
    context.viewName = name;
    bus.sendMsg('MSG_WARP_SCENE_COMPLETED', context);
  };
  const succeed = () => {
    uncover(() => {
      done?.();
      if (cover.bShowsOldScene) announce();
    });
    if (!cover.bShowsOldScene) announce();
  };
  showLoadingTip('warp_scene');
  Object.assign(context, {
    warpDelayTime: 0.5,
    fOnLoadingProgressUpate: showPercent,
    fOnLoadFailed: () => {
      removeCurScene();
      fail();
    },
    fOnLoadFinished: succeed,
  } satisfies ViewContext);

  let view: ViewBase | null = null;
  let steps = 2;
  const step = () => {
    if (--steps !== 0) return;
    if (!view) {
      fail();
      return;
    }
    if (!cover.bShowsOldScene) clearStage();
    showScene(view);
  };
  /** The player would rather stay; what arrives now comes too late. */
  const stay = () => {
    steps = 0;
    uncover();
    seekRefuge();
  };
  goingBack.add(stay);
  if (cover.bShowsOldScene) clearStage();
  cover.close(step);
  prepareScene(name, context, (prepared) => {
    view = prepared;
    step();
  });
}

function seekRefuge(): void {
  if (!getSceneRoot().children.length) warpSceneWithEffect(REFUGE);
}

export const showPercent = (done: number, total: number) =>
  updateLoadingProgress(`${Math.round((100 * done) / total)}%`);

/** Gives the scene once it can show itself at once, or null when it can't be had. */
function prepareScene(
  name: string,
  context: ViewContext,
  done: (view: ViewBase | null) => void,
): void {
  whenClassKnown(name, () => {
    const made = makeScene(name, context);
    if (!made) {
      done(null);
      return;
    }
    const { view, needs, prefab } = made;
    preloadRess(
      needs,
      () => {
        if (!needs.every(isThere)) {
          done(null);
          return;
        }
        if (prefab) assets.load(`view/${prefab}`, 'prefab', (error) => done(error ? null : view));
        else done(view);
      },
      context.fOnLoadingProgressUpate,
    );
  });
}

/** The scene with what it asks for; null for one that is unknown, or that breaks over it. */
function makeScene(name: string, context: ViewContext) {
  try {
    const view = createView(name, context);
    return view && { view, needs: view._getPreloadRess(), prefab: view._getResourceName() };
  } catch (error) {
    getHost().log('error', `${name} broke while it was made`, error);
    return null;
  }
}

/** A scene can do without a picture or a sound, but not without a level. */
function isThere({ assetType, path }: PreloadEntry): boolean {
  if (assetType === 'code') return getViewClass(path) !== null;
  return assetType !== 'prefab' || assets.peek(path, 'prefab') !== null;
}

function clearStage(): void {
  removeCurScene();
  bus.sendMsg('MSG_WARP_SCENE_START');
}

function showScene(view: ViewBase): void {
  setSceneRange(view.context.resolutionRange ?? null);
  getSceneRoot().addChild(view);
}

/** Calls back within the call when the view's code is there. */
function whenClassKnown(name: string, callback: () => void): void {
  if (getViewClass(name)) callback();
  else loadView(name).then(callback);
}

import { getHost, input } from '@/engine';
import { DialogBase, MsgHandler, type ViewBase, type ViewContext } from '@/framework';
import { createView } from '../frame/createView';
import { getSceneRoot, getUIRoot } from '../frame/sceneTree';
import { setSceneRange } from '../frame/screen';
import { hideLoadingTip, showLoadingTip, updateLoadingProgress } from '../widgets/loadingTip';
import { prepareScene, whenClassKnown } from './prepareScene';
import { askToRetry, goingBack } from './retryPanel';
import { blackFade, type Cover, eggOverPicture } from './sceneCovers';

declare module '@/framework' {
  interface Messages {
    /** The old scene has just gone. */
    MSG_WARP_SCENE_START: undefined;
    /** The new scene stands; the payload is its context. */
    MSG_WARP_SCENE_COMPLETED: ViewContext;
    /** The new scene couldn't be had, and the player has gone back: the old one goes on. */
    MSG_WARP_SCENE_ABANDONED: undefined;
  }
}

/** Where the player goes when the old scene has gone and the new one can't be had. */
const REFUGE = 'vHubScene';

const bus = new MsgHandler();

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

export const showPercent = (done: number, total: number) =>
  updateLoadingProgress(`${Math.round((100 * done) / total)}%`);

/** The change that is on its way. Until it has ended further ones are refused. */
let running: SceneChange | null = null;

/** A program that starts anew has no scene on its way. */
export function forgetSceneChange(): void {
  running = null;
}

function changeScene(...wish: ConstructorParameters<typeof SceneChange>): void {
  if (running) {
    getHost().log('log', `scene change to ${wish[0]} refused: ${running.name} is on its way`);
    return;
  }
  running = new SceneChange(...wish);
  running.begin();
}

/** Nothing is played behind the curtain: time stands still for the old scene and its dialogs until somebody wakes them. */
function restOldScene(): () => void {
  const wakers = [getSceneRoot(), getUIRoot()].map((layer) => layer.rest());
  const letGo = input.numbTouches();
  return () => {
    for (const wake of wakers) wake();
    letGo();
  };
}

/**
 * Unless the cover shows a picture of it, the old scene goes only when everything for the new one is there; if
 * that can't be had, the player may try again or go back.
 */
class SceneChange {
  private readonly _since = getHost().clock.now();
  private readonly _cover: Cover;
  private readonly _wakeOldScene = restOldScene();
  private _bCovered = false;
  /** Null when it can't be had, undefined as long as nobody knows. */
  private _view: ViewBase | null | undefined;

  constructor(
    readonly name: string,
    private readonly _context: ViewContext,
    private readonly _coverUp: () => Cover,
    private readonly _done?: () => void,
  ) {
    this._cover = _coverUp();
  }

  begin(): void {
    showLoadingTip('warp_scene');
    Object.assign(this._context, {
      warpDelayTime: 0.5,
      fOnLoadingProgressUpate: showPercent,
      fOnLoadFinished: () => this._succeed(),
      fOnLoadFailed: () => {
        removeCurScene();
        this._fail();
      },
    } satisfies ViewContext);
    goingBack.add(this._stay);
    if (this._cover.bShowsOldScene) clearStage();
    this._cover.close(() => {
      this._bCovered = true;
      this._tryEnter();
    });
    prepareScene(this.name, this._context, (view) => {
      this._view = view;
      this._tryEnter();
    });
  }

  private _tryEnter(): void {
    if (running !== this || !this._bCovered || this._view === undefined) return;
    if (!this._view) {
      this._fail();
      return;
    }
    if (!this._cover.bShowsOldScene) clearStage();
    this._wakeOldScene();
    showScene(this._view);
  }

  private _succeed(): void {
    const { bShowsOldScene } = this._cover;
    this._end(() => {
      this._done?.();
      if (bShowsOldScene) this._announce();
    });
    if (!bShowsOldScene) this._announce();
  }

  private _fail(): void {
    this._end();
    const onRetry = () => {
      changeScene(this.name, this._context, this._coverUp, this._done);
      this._wakeOldScene();
    };
    const onBack = () => this._goOn();
    if (!askToRetry({ since: this._since, bBroken: true, onRetry, onBack })) onBack();
  }

  /** The player would rather go back; what arrives now comes too late. */
  private readonly _stay = () => {
    this._end();
    this._goOn();
  };

  private _goOn(): void {
    this._wakeOldScene();
    bus.sendMsg('MSG_WARP_SCENE_ABANDONED');
    if (!getSceneRoot().children.length) warpSceneWithEffect(REFUGE);
  }

  private _end(onUncovered = () => {}): void {
    running = null;
    goingBack.delete(this._stay);
    hideLoadingTip('warp_scene');
    this._cover.open(onUncovered);
  }

  private _announce(): void {
    this._context.viewName = this.name;
    bus.sendMsg('MSG_WARP_SCENE_COMPLETED', this._context);
  }
}

function clearStage(): void {
  removeCurScene();
  bus.sendMsg('MSG_WARP_SCENE_START');
}

function showScene(view: ViewBase): void {
  setSceneRange(view.context.resolutionRange ?? null);
  getSceneRoot().addChild(view);
}

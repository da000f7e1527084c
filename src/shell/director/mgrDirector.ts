import {
  AppEvent,
  type AssetDone,
  type AssetKinds,
  app,
  instantiate,
  Node,
  NodeTouchCapture,
  Sprite,
  type TouchEvent,
  type Vec2,
} from '@/engine';
import { Const, Manager, placeAtEdge, type ResolutionRange } from '@/framework';
import { playAnimNodeOnce } from '../effects/oneShots';
import { createView } from '../frame/createView';
import { blockTouches } from '../frame/curtain';
import { getCanvas, getRoot, getSceneRoot, getUIRoot } from '../frame/sceneTree';
import {
  frameAspect,
  refreshSceneSize,
  screen,
  setSceneRange,
  surplusBelow,
} from '../frame/screen';
import { mgrCop } from '../tables/mgrCop';
import { openDialog, openDialogWithEffect, refreshFullscreenViewState } from './dialogOpening';
import { loadRes, preloadRes, preloadRess, tryGetRes } from './resources';
import { retryFailedAssets } from './retryPanel';
import {
  enterScene,
  forgetSceneChange,
  removeCurScene,
  showPercent,
  warpSceneWithEffect,
  warpSceneWithEffect1,
} from './sceneChange';
import { playWarpEffect, playWarpEffect1 } from './sceneCovers';

declare module '@/framework' {
  interface Messages {
    /** The window has changed its shape, and with it the design area. */
    MSG_VIEW_RESIZE: undefined;
  }
}

/** Opens scenes and dialogs, knows the size of the screen, and loads resources. */
export class mgrDirector extends Manager {
  static override init(): void {
    super.init();
    forgetSceneChange();
    retryFailedAssets();
    app.events.on(AppEvent.resized, mgrDirector.onViewResize, mgrDirector);
  }

  // --- scenes and dialogs

  static readonly createView = createView;
  static readonly enterScene = enterScene;
  static readonly warpSceneWithEffect = warpSceneWithEffect;
  static readonly warpSceneWithEffect1 = warpSceneWithEffect1;
  static readonly playWarpEffect = playWarpEffect;
  static readonly playWarpEffect1 = playWarpEffect1;
  static readonly removeCurScene = removeCurScene;
  static readonly openDialog = openDialog;
  static readonly openDialogWithEffect = openDialogWithEffect;
  static readonly refreshFullscreenViewState = refreshFullscreenViewState;

  // --- screen

  static get width(): number {
    return screen.width;
  }
  static get height(): number {
    return screen.height;
  }
  static get size(): { width: number; height: number } {
    return { width: screen.width, height: screen.height };
  }
  static get center(): Vec2 {
    return { x: screen.width / 2, y: screen.height / 2 };
  }
  /** The whole visible frame in design pixels; the design area is its middle. */
  static get fullWidth(): number {
    return screen.fullWidth;
  }
  static get fullHeight(): number {
    return screen.fullHeight;
  }
  static get fullSize(): { width: number; height: number } {
    return { width: screen.fullWidth, height: screen.fullHeight };
  }

  static readonly refreshSceneSize = refreshSceneSize;

  /** Gives the current scene a design size of its own. */
  static refreshCurrentSceneSize(range: ResolutionRange | null): void {
    setSceneRange(range);
  }

  /** Everything goes to where it belongs on a screen of this shape. */
  static onViewResize(): void {
    refreshSceneSize();
    getRoot().walk(placeAtEdge);
    this.sendMsg('MSG_VIEW_RESIZE');
  }

  /** A frame more than twice as high as wide. */
  static isDeviceOverHeight(): boolean {
    return frameAspect() < 0.5;
  }

  /** Height under the design area that a banner may take. Without force only if the remote switch allows it. */
  static getBottomSurplusHeight(bForce = false): number {
    const bUsed = bForce || mgrCop.getNumberValue('b_surplus_bottom_height') === 1;
    return bUsed ? surplusBelow(Const.RESOLUTION_RANGE_ALLOW) : 0;
  }

  // --- tree

  static readonly getCanvas = getCanvas;
  static readonly getRoot = getRoot;
  static readonly getSceneRoot = getSceneRoot;
  static readonly getUIRoot = getUIRoot;

  /** A hidden node that, made active, keeps all touches from the design area. */
  static getMask(): Node {
    const known = getRoot().getChildByName('__mask');
    if (known) return known;
    const mask = new Node('__mask');
    mask.active = false;
    mask.setContentSize(screen.width, screen.height);
    blockTouches(mask, '-- touch mask --');
    return getRoot().addChild(mask, Const.GLOBAL_ORDER_MASK);
  }

  /** From now on every touch is answered by a little picture. */
  static registerRootClick(): void {
    getRoot().on(NodeTouchCapture.start, (event: TouchEvent) => {
      const { x, y } = event.getLocation();
      playAnimNodeOnce('kez_shubiao_dianji', x, y);
    });
  }

  // --- resources

  static readonly loadRes = loadRes;
  static readonly tryGetRes = tryGetRes;
  static readonly preloadRes = preloadRes;
  static readonly preloadRess = preloadRess;
  static readonly preloadRess1 = preloadRess;

  /** A picture from the web. */
  static loadRemoteResQg(url: string, callback: AssetDone<AssetKinds['image']>): void {
    loadRes(url, 'image', callback);
  }

  /** Pictures from the web follow each other by themselves. */
  static processRemoteResLoad(): void {}

  /** Loads files of one kind side by side. */
  static loadResArray(paths: readonly string[], assetType: string, done: () => void): void {
    const list = paths.map((path) => ({ path, assetType }));
    preloadRess(list, done, showPercent);
  }

  /** Gives a new instance of a prefab, unless the caller has gone by then or the prefab can't be had. */
  static loadNode(path: string, caller: Node, callback: (node: Node) => void): void {
    loadRes(
      path,
      'prefab',
      (_error, prefab: AssetKinds['prefab'] | null) => {
        if (prefab) callback(instantiate(prefab));
      },
      caller,
      true,
    );
  }

  static createSpriteNode(path: string): Node {
    const node = new Node(path);
    node.addComponent(Sprite, { path });
    return node;
  }
}

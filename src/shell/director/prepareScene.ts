import { assets, getHost } from '@/engine';
import {
  getViewClass,
  loadView,
  type PreloadEntry,
  type ViewBase,
  type ViewContext,
} from '@/framework';
import { createView } from '../frame/createView';
import { preloadRess } from './resources';

/** Gives the scene once it can show itself at once, or null when it can't be had. */
export function prepareScene(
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

/** Calls back within the call when the view's code is there. */
export function whenClassKnown(name: string, callback: () => void): void {
  if (getViewClass(name)) callback();
  else loadView(name).then(callback);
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

import {
  type AssetDone,
  type AssetKind,
  type AssetKinds,
  assets,
  getHost,
  isWebAddress,
  painter,
  SpriteFrame,
} from '@/engine';
import { type PreloadEntry, TaskManager } from '@/framework';
import { mgrPool, type PoolKind } from '../effects/mgrPool';
import { mgrSound } from '../sound/mgrSound';

/** Whoever asked: when it has gone, nobody waits for the answer. */
interface Caller {
  readonly isValid: boolean;
}

type Progress = (done: number, total: number) => void;

/**
 * Loads one thing by path; calls back within the call when it is there already. An address on the web gives
 * a picture. After a few tries in vain the callback gets the error.
 * @param bHaveCaller whether the callback is only wanted while the caller lives
 */
export function loadRes<K extends AssetKind>(
  path: string,
  kind: K,
  callback: AssetDone<AssetKinds[K]>,
  caller?: Caller | null,
  bHaveCaller = !!caller?.isValid,
  progress?: Progress,
): void {
  const done: typeof callback = (error, asset) => {
    if (bHaveCaller && !caller?.isValid) return;
    progress?.(1, 1);
    callback(error, asset);
  };
  assets.load(path, isWebAddress(path) ? ('image' as K) : kind, done);
}

export function tryGetRes<K extends AssetKind>(path: string, kind: K): AssetKinds[K] | null {
  return assets.peek(path, kind);
}

// --- preloading

/** Kinds of which a table's id, not a path, says what to load. */
const POOLED: Record<string, PoolKind> = {
  spine: 'spine',
  skeleton: 'spine',
  particle: 'particle',
  animNode: 'animNode',
};

/** Makes one thing ready. `done` is called in any case. */
export function preloadRes(path: string, kind: string, done: () => void): void {
  if (POOLED[kind]) mgrPool.preload(POOLED[kind], path, done);
  else if (kind === 'sound') mgrSound.preload(path, done);
  else {
    loadRes(path, kind as AssetKind, (error, asset) => {
      if (error) getHost().log('warn', `---error-url=${path}`);
      if (asset instanceof SpriteFrame) painter.current?.drawAhead(asset);
      done();
    });
  }
}

/** Makes a list ready, all side by side; calls back within the call when it is. */
export function preloadRess(
  list: readonly PreloadEntry[],
  done: () => void,
  progress?: Progress,
): void {
  const tasks = list.map(
    ({ path, assetType }) =>
      (ready: () => void) =>
        preloadRes(path, assetType, ready),
  );
  const batch = new TaskManager(progress);
  batch.push(tasks);
  batch.start(done);
}

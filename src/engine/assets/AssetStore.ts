import { getHost } from '../host';
import { AssetError } from './AssetError';
import type { AssetFinder, AssetKind, AssetKinds } from './kinds';

export type AssetDone<T> = (error: AssetError | null, asset: T | null) => void;

export interface AssetRequest {
  readonly path: string;
  readonly kind: AssetKind;
}

/** A load that has failed. */
export interface AssetFailure extends AssetRequest {
  /** When it was asked for, in seconds since the epoch. */
  readonly since: number;
  readonly error: AssetError;
  /** Begins anew, and answers those who still wait. */
  retry(): void;
  /** Tells those who still wait that it can't be had. */
  giveUp(): void;
}

/** Everything that is loaded by path: each thing once, whoever asks. */
export class AssetStore {
  /**
   * Asked before a failure is told to those who wait. Whoever answers true lets the player decide and then calls
   * `retry` or `giveUp`; until then the callers wait on.
   */
  onFailure: ((failure: AssetFailure) => boolean) | null = null;

  private _finders = new Map<AssetKind, AssetFinder[]>();
  private _loaded = new Map<string, unknown>();
  private _waiting = new Map<string, AssetDone<unknown>[]>();
  /** Other work that somebody waits for, such as drawing. */
  private readonly _work = new Set<Promise<unknown>>();
  private _idle: (() => void)[] = [];

  /** Adds a place to look in; the last one added is asked first. */
  register<K extends AssetKind>(kind: K, finder: AssetFinder<AssetKinds[K]>): void {
    const finders = this._finders.get(kind);
    if (finders) finders.unshift(finder);
    else this._finders.set(kind, [finder]);
  }

  /** Calls back exactly once: within the call when the asset is there already, else in a later turn. */
  load<K extends AssetKind>(path: string, kind: K, done: AssetDone<AssetKinds[K]>): void {
    const key = keyOf(path, kind);
    if (this._loaded.has(key)) {
      done(null, this._loaded.get(key) as AssetKinds[K]);
      return;
    }
    const waiting = this._waiting.get(key);
    if (waiting) {
      waiting.push(done as AssetDone<unknown>);
      return;
    }
    this._waiting.set(key, [done as AssetDone<unknown>]);
    this._fetch(path, kind);
  }

  /**
   * Loads all of a list side by side. `done` gets the first error, if there was one, when all have answered.
   * @param onProgress how many have answered, of how many
   */
  loadAll(
    list: readonly AssetRequest[],
    onProgress: ((done: number, total: number) => void) | null,
    done: (error: AssetError | null) => void,
  ): void {
    let answered = 0;
    let first: AssetError | null = null;
    if (!list.length) done(null);
    for (const { path, kind } of list) {
      this.load(path, kind, (error) => {
        first ??= error;
        answered++;
        onProgress?.(answered, list.length);
        if (answered === list.length) done(first);
      });
    }
  }

  /** Brings the files of what will soon be asked for. Nobody waits for it, so nobody hears of a failure. */
  async fetchAhead(path: string, kind: AssetKind): Promise<void> {
    try {
      await this._find(path, kind)();
    } catch {
      // Whoever needs it tries again.
    }
  }

  /** The asset if it is there already, else null. Never loads. */
  peek<K extends AssetKind>(path: string, kind: K): AssetKinds[K] | null {
    return (this._loaded.get(keyOf(path, kind)) as AssetKinds[K] | undefined) ?? null;
  }

  /** Whether there is such an asset. It need not be loaded. */
  exists(path: string, kind: AssetKind): boolean {
    return (this._finders.get(kind) ?? []).some((find) => find(path));
  }

  /** Forgets an asset; who holds it may go on using it. */
  release(path: string, kind: AssetKind): void {
    this._loaded.delete(keyOf(path, kind));
  }

  releaseAll(): void {
    this._loaded.clear();
  }

  /** Resolves when nothing is being loaded any more. A test awaits it between frames. */
  async whenIdle(): Promise<void> {
    while (this._isBusy) await new Promise<void>((resolve) => this._idle.push(resolve));
  }

  /** Until this work has ended the store isn't idle. */
  async await(work: Promise<unknown>): Promise<void> {
    this._work.add(work);
    await work;
    this._work.delete(work);
    this._rest();
  }

  private get _isBusy(): boolean {
    return this._waiting.size + this._work.size > 0;
  }

  private _rest(): void {
    if (this._isBusy) return;
    for (const resolve of this._idle.splice(0)) resolve();
  }

  private async _fetch(path: string, kind: AssetKind): Promise<void> {
    const since = getHost().clock.now();
    try {
      this._arrive(path, kind, await this._find(path, kind)());
    } catch (cause) {
      this._fail(path, kind, since, cause);
    }
  }

  private _find(path: string, kind: AssetKind): () => Promise<unknown> {
    for (const finder of this._finders.get(kind) ?? []) {
      const load = finder(path);
      if (load) return load;
    }
    throw new Error('no such file');
  }

  private _arrive(path: string, kind: AssetKind, asset: unknown): void {
    this._loaded.set(keyOf(path, kind), asset);
    this._answer(path, kind, null, asset);
  }

  private _fail(path: string, kind: AssetKind, since: number, cause: unknown): void {
    const error = new AssetError(path, kind, cause);
    getHost().log('error', `加载资源失败:${path}:`, error);
    const retry = () => void this._fetch(path, kind);
    const giveUp = () => this._answer(path, kind, error, null);
    if (!this.onFailure?.({ path, kind, since, error, retry, giveUp })) giveUp();
  }

  private _answer(path: string, kind: AssetKind, error: AssetError | null, asset: unknown): void {
    const key = keyOf(path, kind);
    const waiting = this._waiting.get(key) ?? [];
    this._waiting.delete(key);
    for (const done of waiting) {
      try {
        done(error, asset);
      } catch (fault) {
        getHost().log('error', `What waited for ${kind} "${path}" failed`, fault);
      }
    }
    this._rest();
  }
}

const keyOf = (path: string, kind: AssetKind) => `${kind}:${path}`;

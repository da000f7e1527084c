import { getHost } from '@/engine';

/** Marks that a pool leaves on what it hands out. */
export interface IPoolManagerCacheableObject {
  isValid: boolean;
  parent?: unknown;
  destroy(): void;
  __pool_id?: string;
  __pool_key?: string;
  __pool_flag_inpool?: boolean;
}

type Cacheable = IPoolManagerCacheableObject;

export interface PoolConfig<T extends Cacheable = Cacheable> {
  /** Gives a new object, or nothing when there is none for the key; calls back when it is ready. */
  creator(key: string, callback?: (key: string) => void): T | null;
  /** Runs on every object handed out. */
  resetter?(object: T): void;
  /** Runs on an object as it comes back. */
  cleanuper?(object: T): void;
  /** Runs on an object that is thrown away. */
  destroyer?(object: T): void;
  /** The most idle objects of one key. */
  maxCount: number;
}

const DEFAULT_KEY = '__default__';

/** Keeps objects that are costly to make, and hands them out again. */
export class PoolManager {
  readonly pools = new Map<string, Map<string, Cacheable[]>>();

  /** @param poolConfigs by pool id */
  constructor(readonly poolConfigs: Record<string, PoolConfig> = {}) {}

  get(poolId: string, key = DEFAULT_KEY, callback?: (key: string) => void): Cacheable | null {
    const config = this.poolConfigs[poolId];
    if (!config) {
      const fault = `PoolManager.get config not found! poolId = ${poolId}`;
      warn(poolId ? fault : 'PoolManager.get need a poolId');
      callback?.(key);
      return null;
    }
    const idle = this._takeIdle(poolId, key);
    const object = idle ?? config.creator(key, callback);
    if (!object) return null;
    object.__pool_id = poolId;
    object.__pool_key = key;
    object.__pool_flag_inpool = false;
    config.resetter?.(object);
    if (idle) callback?.(key);
    return object;
  }

  /** Gives an object back, once it has left its parent. */
  put(object: Cacheable | null | undefined): void {
    // What no pool made is nobody's fault.
    if (object && !object.__pool_id) return;
    const fault = this._faultOf(object);
    if (fault) {
      warn(fault);
      return;
    }
    const { __pool_id: poolId, __pool_key: key } = object!;
    const config = this.poolConfigs[poolId!];
    const pool = this._poolOf(poolId!, key!);
    if (pool.length >= config.maxCount) {
      throwAway(config, object!);
      return;
    }
    config.cleanuper?.(object!);
    object!.__pool_flag_inpool = true;
    pool.push(object!);
  }

  private _faultOf(object: Cacheable | null | undefined): string | null {
    if (!object) return 'PoolManager.put node is nil!';
    if (!object.__pool_key) return 'PoolManager.put obj.__pool_key not found!';
    if (!object.isValid) return 'PoolManager.put obj not valid.';
    if (!this.poolConfigs[object.__pool_id!]) {
      return `PoolManager.put config not found! poolId = ${object.__pool_id}`;
    }
    return object.__pool_flag_inpool ? 'PoolManager.put obj is already in pool!' : null;
  }

  /** Throws away what lies idle: of one key, of one pool, or everywhere. */
  clean(poolId?: string, key?: string): void {
    for (const [id, keys] of this.pools) {
      if (poolId !== undefined && id !== poolId) continue;
      for (const [name, pool] of keys) {
        if (key !== undefined && name !== key) continue;
        for (const object of pool.splice(0)) throwAway(this.poolConfigs[id], object);
      }
    }
  }

  private _takeIdle(poolId: string, key: string): Cacheable | null {
    const object = this._poolOf(poolId, key).shift();
    if (!object?.isValid) return null;
    if (!object.parent) return object;
    warn('[warn] PoolManager.get, node already has a parent!');
    return null;
  }

  private _poolOf(poolId: string, key: string): Cacheable[] {
    let keys = this.pools.get(poolId);
    if (!keys) this.pools.set(poolId, (keys = new Map()));
    let pool = keys.get(key);
    if (!pool) keys.set(key, (pool = []));
    return pool;
  }
}

function throwAway(config: PoolConfig, object: Cacheable): void {
  config.destroyer?.(object);
  if (object.isValid) object.destroy();
}

const warn = (text: string) => getHost().log('warn', text);

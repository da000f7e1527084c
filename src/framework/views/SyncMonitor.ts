import { getHost } from '@/engine';

type AsyncCallback = (value: unknown) => void;
type Test = (value: unknown) => boolean;

interface Waiter {
  /** What was asked for: a test or a value. */
  test: unknown;
  callback: AsyncCallback;
}

/** Values that somebody may wait for. They are kept as members of the container. */
export class SyncMonitor {
  readonly container: object;
  readonly allListeners = new Map<string, Waiter[]>();

  constructor(container?: object) {
    this.container = container ?? this;
  }

  registerAsyncValue(key: string, value: unknown): void {
    Reflect.set(this.container, key, value);
    for (const waiter of [...this._waitersFor(key)]) {
      // A callback may have registered another value, which some have heard by now.
      const at = this._waitersFor(key).indexOf(waiter);
      if (at < 0 || !passes(waiter.test, value)) continue;
      this._waitersFor(key).splice(at, 1);
      waiter.callback(value);
    }
  }

  unregisterAsyncValue(key: string): void {
    this.registerAsyncValue(key, null);
  }

  getCurrentAsyncValue(key: string): unknown {
    return Reflect.get(this.container, key);
  }

  /** Calls back once: now when the value passes, else as soon as one does. A value in place of a test is the wanted one. */
  monitorAsyncValue(key: string, test: unknown, callback: AsyncCallback): void {
    if (typeof callback !== 'function') {
      getHost().log('warn', 'SyncMonitor.monitorAsyncValue callback not function!');
      return;
    }
    const value = this.getCurrentAsyncValue(key);
    if (passes(test, value)) callback(value);
    else this._wait(key, { test, callback });
  }

  monitorAsyncValueExists(key: string, callback: AsyncCallback): void {
    this.monitorAsyncValue(key, exists, callback);
  }

  /** Waits for a node, component or asset that has not been destroyed. */
  monitorAsyncValueValid(key: string, callback: AsyncCallback): void {
    this.monitorAsyncValue(key, isValid, callback);
  }

  /** Who asks twice for the same is told once. */
  private _wait(key: string, { test, callback }: Waiter): void {
    const waiters = this._waitersFor(key);
    const bWaits = waiters.some((other) => other.test === test && other.callback === callback);
    if (!bWaits) waiters.push({ test, callback });
  }

  private _waitersFor(key: string): Waiter[] {
    const waiters = this.allListeners.get(key) ?? [];
    this.allListeners.set(key, waiters);
    return waiters;
  }
}

/** In place of a test stands the wanted value: a number equals its text, null equals what is absent. */
const passes = (test: unknown, value: unknown): boolean =>
  // biome-ignore lint/suspicious/noDoubleEquals: that is how wanted values are compared
  typeof test === 'function' ? (test as Test)(value) : value == test;

const exists = (value: unknown) => value !== null && value !== undefined;

export const isValid = (value: unknown) =>
  (value as { isValid?: boolean } | null | undefined)?.isValid === true;

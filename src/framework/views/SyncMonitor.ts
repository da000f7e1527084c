import { getHost } from '@/engine';

type AsyncCallback = (value: unknown) => void;
type Test = (value: unknown) => boolean;

/** Values that somebody may wait for. They are kept as members of the container. */
export class SyncMonitor {
  readonly container: object;
  readonly allListeners = new Map<string, AsyncCallback[]>();

  constructor(container?: object) {
    this.container = container ?? this;
  }

  registerAsyncValue(key: string, value: unknown): void {
    Reflect.set(this.container, key, value);
    for (const listener of [...(this.allListeners.get(key) ?? [])]) listener(value);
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
    const passes = typeof test === 'function' ? (test as Test) : equals(test);
    const value = this.getCurrentAsyncValue(key);
    if (passes(value)) callback(value);
    else this._wait(key, passes, callback);
  }

  monitorAsyncValueExists(key: string, callback: AsyncCallback): void {
    this.monitorAsyncValue(
      key,
      (value: unknown) => value !== null && value !== undefined,
      callback,
    );
  }

  /** Waits for a node, component or asset that has not been destroyed. */
  monitorAsyncValueValid(key: string, callback: AsyncCallback): void {
    this.monitorAsyncValue(key, isValid, callback);
  }

  private _wait(key: string, passes: Test, callback: AsyncCallback): void {
    const listener = (value: unknown) => {
      if (!passes(value)) return;
      this.allListeners.set(
        key,
        this.allListeners.get(key)!.filter((other) => other !== listener),
      );
      callback(value);
    };
    this.allListeners.set(key, [...(this.allListeners.get(key) ?? []), listener]);
  }
}

/** A number equals its text, null equals what is absent. */
const equals = (wanted: unknown) => (value: unknown) =>
  // biome-ignore lint/suspicious/noDoubleEquals: that is how wanted values are compared
  value == wanted;

export const isValid = (value: unknown) =>
  (value as { isValid?: boolean } | null | undefined)?.isValid === true;

import { QVConsts } from '../consts/QVConsts';
import { perRun } from '../run';
import { QVLog } from '../services/QVLog';
import type { Fields } from '../tools/values';
import { QVEvent } from './QVEvent';
import { type EventCallback, QVEventListener } from './QVEventListener';

type Sent = string | QVEvent<unknown>;

/** The bus: events are delivered at once, to the highest priority first and among equals in the order of listening. */
export class QVEventDispatcher {
  static readonly getInstance = perRun(() => new QVEventDispatcher());

  /** A list is replaced, never changed, so that a listener may come or go during a delivery. */
  readonly allListeners = new Map<string, readonly QVEventListener[]>();

  /** False when it listens already. A priority below `PRIORITY_NONE` takes it away instead. */
  addListener<Data = Fields>(type: string, priority: number, callback: EventCallback<Data>) {
    return this._addListener(new QVEventListener(type, priority, callback, false));
  }

  once<Data = Fields>(type: string, priority: number, callback: EventCallback<Data>) {
    return this._addListener(new QVEventListener(type, priority, callback, true));
  }

  removeListenerByCallback(type: string, callback: EventCallback<never>): void {
    this._remove(type, (listener) => listener.callback === callback);
  }

  removeListenersByType(type: string): void {
    this._remove(type, () => true);
  }

  /** True when a listener ran to its end. */
  dispatch(type: Sent, data?: unknown): boolean {
    return this._inner_dispatch(eventOf(type, data)).bCalled;
  }

  dispatchWithReturn(type: Sent, data?: unknown): unknown {
    return this._inner_dispatch(eventOf(type, data)).returnValue;
  }

  private _addListener(added: QVEventListener): boolean | undefined {
    const { type, priority, callback } = added;
    if (priority < QVConsts.PRIORITY_NONE) {
      this.removeListenerByCallback(type, callback);
      return undefined;
    }
    const listeners = this.allListeners.get(type) ?? [];
    if (listeners.some((listener) => listener.callback === callback)) {
      QVLog.console.warn('QVEventDispatcher._addListener callback already exists:', type);
      return false;
    }
    const before = listeners.filter((listener) => listener.priority >= priority);
    this.allListeners.set(type, [...before, added, ...listeners.slice(before.length)]);
    return true;
  }

  private _remove(type: string, goes: (listener: QVEventListener) => boolean): void {
    const listeners = this.allListeners.get(type) ?? [];
    for (const listener of listeners) if (goes(listener)) listener.markNeedRemove();
    const staying = listeners.filter((listener) => !listener.isNeedRemove());
    this.allListeners.set(type, staying);
  }

  private _inner_dispatch(event: QVEvent<unknown>): { bCalled: boolean; returnValue?: unknown } {
    QVLog.debug('QVEventDispatcher.dispatch', event.type, event.data);
    const listeners = this.allListeners.get(event.type);
    if (!listeners) return { bCalled: false };
    let bCalled = false;
    for (const listener of listeners) {
      if (listener.isNeedRemove()) continue;
      if (listener.isDispatchOnce()) this.removeListenerByCallback(event.type, listener.callback);
      if (listener.triggerCallback(event)) bCalled = true;
      if (event.isPropagationStoped()) break;
    }
    return { bCalled, returnValue: event.getReturnValue() };
  }
}

const eventOf = (type: Sent, data: unknown) =>
  type instanceof QVEvent ? type : new QVEvent(type, data);

export const bus = QVEventDispatcher.getInstance;

/** Listens to a command that nobody else is to hear afterwards. */
export function serveCommand<Data = Fields>(
  cmd: string,
  priority: number,
  handler: EventCallback<Data>,
): void {
  bus().addListener<Data>(cmd, priority, (event) => {
    event.stopImmediatePropagation();
    handler(event);
  });
}
